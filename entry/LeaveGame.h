#pragma once

// The way back to the login page, whatever the game shows: everything closes, and what is known of the player is forgotten.
void reconnectOnLoss();

// For a login that the client has made by itself, behind the game that still stood there: nothing that has gone wrong on the old
// line, or has ended meanwhile, lasts into the new one.
void beginAnew();
