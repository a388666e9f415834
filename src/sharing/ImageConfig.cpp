/*
 * Remembers the ImageConfig that woke last, so that getInstance can return it without searching.
 */
#include "sharing/ImageConfig.h"

#include "engine/core/Type.h"

namespace sprout {

static Ref<ImageConfig> present;

ImageConfig* ImageConfig::getInstance() { return present; }
void ImageConfig::Awake() { present = this; }

DESCRIBE(ImageConfig, Field(images), Function(getInstance));

}  // namespace sprout
