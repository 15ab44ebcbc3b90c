#pragma once

// The army's place for a hero whom an ally lends.
namespace HelpCooldown {
void ask();  // asks the allies, or offers to end the wait until they can be asked again
}
