#pragma once

// The way back to the login page, whatever the game shows: everything closes, and what is known of the player is forgotten.
void reconnectOnLoss();
