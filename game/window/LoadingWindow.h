#pragma once
#include <string_view>

// The overlay that keeps touches away while something loads or the server answers. It stays until close().
namespace LoadingWindow {
inline constexpr std::string_view loadingText = "正在玩命加载中...";
void open(std::string_view text = loadingText, float backdrop = 0.5f);
void close();
bool isLoading();
}  // namespace LoadingWindow
