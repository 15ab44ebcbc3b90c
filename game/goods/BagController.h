#pragma once

struct U10100;
struct U10101;
struct U10102;
struct U10103;

// Keeps the bag in step with the server, and tells of every change on the bus.
namespace BagController {
void onBag(const U10100& message);  // the whole bag anew
void onAdd(const U10101& message);
void onDelete(const U10102& message);
void onUpdate(const U10103& message);  // the same records with new values: windows may hold them
}  // namespace BagController
