#pragma once
// Reads and writes the files that describe a lesson's card course and follow-talk, such as {"scene_info":
// [{"id": 1, …}]}.
#include "engine/core/Object.h"
#include "engine/core/World.h"
#include "engine/files/Bundles.h"
#include "net/Reply.h"

namespace sprout {

inline std::string BuiltInText(const std::string& path) {
  const Asset<TextFile> file = Load<TextFile>(path);
  return file ? file->text : std::string();
}

// Returns the lesson's last entry in the file. The entry is empty if there is none or the text is damaged.
template <class Root>
auto EntryOf(const std::string& json, int id) {
  typename decltype(Root::scene_info)::value_type found;
  const Root root = JsonHelper::getModel<Root>(json).ValueOr({});
  for (auto& entry : root.scene_info)
    if (entry.id == id) found = entry;
  return found;
}

// Helps authors: generates the text of such a file from this component's fields. It removes itself when a
// scene runs.
template <class Root, class Attribute>
class ConfigBuilderOf : public Component {
 public:
  std::vector<Attribute> attributes{1};  // the author's values for each lesson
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
