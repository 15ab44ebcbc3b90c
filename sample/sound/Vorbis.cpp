#include "sample/sound/Vorbis.h"

#include <vorbis/vorbisenc.h>

#include <algorithm>
#include <fstream>
#include <stdexcept>

void writeVorbis(const std::filesystem::path& file, const Tape& tape) {
  vorbis_info info;
  vorbis_info_init(&info);
  if (vorbis_encode_init_vbr(&info, 1, sampleRate, 0.1f)) throw std::runtime_error("the Vorbis encoder refuses its settings");
  vorbis_comment comment;
  vorbis_comment_init(&comment);
  vorbis_dsp_state state;
  vorbis_analysis_init(&state, &info);
  vorbis_block block;
  vorbis_block_init(&state, &block);
  ogg_stream_state stream;
  ogg_stream_init(&stream, 1);

  std::filesystem::create_directories(file.parent_path());
  std::ofstream out(file, std::ios::binary);
  const auto write = [&](const ogg_page& page) {
    out.write(reinterpret_cast<const char*>(page.header), page.header_len);
    out.write(reinterpret_cast<const char*>(page.body), page.body_len);
  };
  ogg_page page;
  ogg_packet packet, comments, books;
  vorbis_analysis_headerout(&state, &comment, &packet, &comments, &books);
  for (ogg_packet* header : {&packet, &comments, &books}) ogg_stream_packetin(&stream, header);
  while (ogg_stream_flush(&stream, &page)) write(page);

  const std::vector<float>& data = tape.data();
  for (size_t at = 0, count = 1; count; at += count) {
    count = std::min<size_t>(4096, data.size() - at);
    if (count) std::copy_n(&data[at], count, vorbis_analysis_buffer(&state, static_cast<int>(count))[0]);
    vorbis_analysis_wrote(&state, static_cast<int>(count));  // 0 ends the stream
    while (vorbis_analysis_blockout(&state, &block) == 1) {
      vorbis_analysis(&block, nullptr);
      vorbis_bitrate_addblock(&block);
      while (vorbis_bitrate_flushpacket(&state, &packet)) {
        ogg_stream_packetin(&stream, &packet);
        while (ogg_stream_pageout(&stream, &page)) write(page);
      }
    }
  }
  while (ogg_stream_flush(&stream, &page)) write(page);
  ogg_stream_clear(&stream), vorbis_block_clear(&block), vorbis_dsp_clear(&state);
  vorbis_comment_clear(&comment), vorbis_info_clear(&info);
  if (!out.flush()) throw std::runtime_error("cannot write " + file.string());
}
