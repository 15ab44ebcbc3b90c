#pragma once
#include <string>
#include <vector>

// What the login pages go by.
namespace LoginRule {
bool isGameAccountSysLogin();             // the game's own accounts; elsewhere the publisher's SDK logs in
std::vector<std::string> getLoginList();  // the atlases of these pages

// What is wrong with an account's name and password, for the player; empty when nothing is.
std::string fault(const std::string& name, const std::string& password);
std::string registerFault(const std::string& name, const std::string& password, const std::string& again);
}  // namespace LoginRule
