#include "runtime/motion/ParticleEmitter.h"

#include <GLES3/gl3.h>

namespace {
constexpr int most = 8192;  // whatever the data ask for
}

// Pictures hold their colours already multiplied by their alpha. For a mix that asks GL to do so, only the particle's own alpha
// is left to multiply; and what mixes like everything else then joins its batch. So does light, which covers nothing.
Emitter::Emitter(Setup setup) : setup_(std::move(setup)), multiplies_(setup_.blend.source == GL_SRC_ALPHA) {
  setup_.capacity = std::clamp(setup_.capacity, 0, most);
  adds_ = multiplies_ && setup_.blend.target == GL_ONE;
  if (multiplies_) setup_.blend.source = GL_ONE;
  if (adds_) setup_.blend = Blend::normal;
}

void Emitter::drawParticle(Painter& painter, const Pen& parent, const Particle& particle) const {
  Pen pen = parent;
  const float c = std::cos(particle.rotation) * particle.scale, s = std::sin(particle.rotation) * particle.scale;
  pen.at = parent.at * Affine{c, s, -s, c, particle.x, particle.y};
  std::array<float, 4> colour = particle.colour;
  if (multiplies_) {
    colour[3] = std::clamp(colour[3], 0.f, 1.f) * pen.alpha;
    for (int i = 0; i < 3; ++i) colour[i] = std::clamp(colour[i], 0.f, 1.f) * colour[3];
    pen.alpha = 1;
    if (adds_) colour[3] = 0;
  }
  const Texture& texture = *setup_.texture;
  Rect area = texture.trimmed();
  area.x -= texture.width() / 2, area.y -= texture.height() / 2;
  painter.particle(pen, texture.page(), area, texture.uv(), colour);
}
