#pragma once

// From the host's settings to the first loading.
namespace GameInitLoader {
void afterLoadHostXml();
}
