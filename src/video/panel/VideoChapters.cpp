/*
 * Turns a film's chapter list into picture buttons on its progress bar. `ShowChapters` destroys
 * the bar's old children before it parses the list, so an unreadable list leaves the bar empty. A
 * tap on a button passes the chapter's frame number to `choose`.
 */
#include "video/panel/VideoChapters.h"

#include "engine/core/World.h"
#include "engine/files/Files.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/web/Download.h"
#include "net/Reply.h"

namespace sprout {

DESCRIBE(VideoSliceInfo, Field(frame), Field(image));
DESCRIBE(VideoConfigInfo, Field(lessonframeCount), Field(lessonslice));

void ShowChapters(Object& bar, std::string_view configText,
                  const std::function<std::string(std::string)>& pathOf,
                  const std::function<void(int frame)>& choose) {
  while (Object* old = bar.Child(0)) Destroy(old);
  auto config = JsonHelper::getModel<VideoConfigInfo>(configText);
  if (!config || config->lessonframeCount <= 0) return;
  const float width = bar.Size().x;
  for (const auto& [frame, image] : config->lessonslice) {
    const std::string path = pathOf("slice/" + image);
    if (!Paths::StaysInside(image) || !FileExists(path)) continue;
    Object* button = Create("Prefabs/ImageButton", &bar);
    button->SetName(fmt::format("slice{}", bar.ChildCount()));
    // Measured from the bar's middle: on a bar 800 wide, frame 300 of 1200 lies at 200 - 400 =
    // -200.
    button->SetLocalPosition({width * float(frame) / float(config->lessonframeCount) - width / 2, 35, 1});
    button->Get<Button>()->click.Add([choose, frame] { choose(frame); });
    Download<Picture>({.url = path},
                      [face = Ref(button->FindBelow("picture")->Get<Image>())](auto picture, auto&) {
                        // The bar may have been rebuilt, and this button destroyed, before the
                        // picture arrives.
                        if (face && picture) face->SetPicture(picture);
                      });
  }
}

}  // namespace sprout
