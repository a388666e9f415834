#pragma once
// The files that tell the card course and follow-talk what a lesson is about: {"scene_info": [{"id": 1, …}]}.
#include "engine/core/Object.h"
#include "engine/core/World.h"
#include "engine/files/Bundles.h"
#include "net/Reply.h"

namespace sprout {

inline std::string BuiltInText(const std::string& path) {
  const Asset<TextFile> file = Load<TextFile>(path);
  return file ? file->text : std::string();
}

// The last entry of that lesson; an empty one when there is none or the text is damaged.
template <class Root>
auto EntryOf(const std::string& json, int id) {
  typename decltype(Root::scene_info)::value_type found;
  const Root root = JsonHelper::getModel<Root>(json).ValueOr({});
  for (auto& entry : root.scene_info)
    if (entry.id == id) found = entry;
  return found;
}

// For authors: writes such a file's text from its fields. It removes itself from a running scene.
template <class Root, class Attribute>
class ConfigBuilderOf : public Component {
 public:
  std::vector<Attribute> attributes{1};  // one for each lesson
  std::string previewText;

  void CreateJson() {
    Root root;
    for (const Attribute& lesson : attributes) root.scene_info.push_back(lesson.CreateBase());
    previewText = WriteJson(Conversion<Root>::To(root), true);
    LogInfo("生成出来的json，如下:\n{}", previewText);
  }
  void Awake() override { Destroy(this); }
};

}  // namespace sprout
