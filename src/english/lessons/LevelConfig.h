#pragma once
// Reads and writes the files that describe the cards or the sentences of English lessons. They look like
// {"scene_info": [{"id": 1, …}]}.
#include "engine/core/Object.h"
#include "engine/core/World.h"
#include "engine/files/Bundles.h"
#include "net/Reply.h"

namespace sprout {

inline std::string BuiltInText(const std::string& path) {
  const Asset<TextFile> file = Load<TextFile>(path);
  return file ? file->text : std::string();
}

// Returns what the file's text `json` contains about the lesson `id`. The result is empty if the lesson is
// missing or the text is damaged.
template <class Root>
auto EntryOf(const std::string& json, int id) {
  typename decltype(Root::scene_info)::value_type found;
  const Root root = JsonHelper::getModel<Root>(json).ValueOr({});
  for (auto& entry : root.scene_info)
    if (entry.id == id) found = entry;
  return found;
}

// A tool for authors of lessons. It generates the text of a file about lessons from the values that the
// author has entered. In the running application the component removes itself.
template <class Root, class Attribute>
class ConfigBuilderOf : public Component {
 public:
  std::vector<Attribute> attributes{1};  // the values that the author has entered, one entry for each lesson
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
