/*
 * Hashes all the bytes in one call and spells each digest byte as two lowercase hex digits, high
 * half first.
 */
#include "runtime/data/Md5.h"

#include <openssl/evp.h>

std::string md5(std::string_view bytes) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned size = 0;
  EVP_Digest(bytes.data(), bytes.size(), digest, &size, EVP_md5(), nullptr);
  std::string digits;
  for (unsigned i = 0; i < size; ++i) {
    for (const int part : {digest[i] >> 4, digest[i] & 15}) digits += "0123456789abcdef"[part];
  }
  return digits;
}
