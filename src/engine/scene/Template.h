#pragma once
// Trees of objects described in JSON files: scenes ("Scenes/Name.json") and templates that scenes and code
// make copies of. docs/engine.md describes the form. One file carries the phone's and the pad's layout.
#include <array>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Resource.h"
#include "engine/core/Value.h"

namespace sprout {

enum class Layout { Phone, Pad };
// Below 16:9 it is a pad.
Layout LayoutFor(Vec2 windowSize);
Layout PresentLayout();

class Template final : public Resource {
 public:
  static constexpr std::array Endings{".json"};
  static Result<std::shared_ptr<Template>> Decode(std::string bytes, const std::string& path);

  // Builds the tree, completely before its first Awake. Problems are logged with file, object and field, and
  // what they concern is left out.
  Object* Create(Object* parent = nullptr, std::string_view name = {}) const;
  std::vector<Object*> CreateAll() const;                  // the roots of a scene
  void Prepare(Layout layout) const { Compiled(layout); }  // what a worker can do of it beforehand

  std::string path;
  Value source;

 private:
  struct Node;
  const Node& Compiled(Layout layout) const;
  static std::shared_ptr<Node> Compile(const Record& record, const std::string& file);
  mutable std::shared_ptr<Node> compiled[2];
};

// A copy of a template, named like it with "(Clone)" behind. None, and a line in the log, when there is no
// such file. "…Pad" and "…_pad" mean the pad's layout of a template that has no file of that name.
Object* Create(std::string_view templatePath, Object* parent = nullptr);
bool TemplateExists(std::string_view templatePath);
Asset<Template> FindTemplate(std::string_view templatePath);

// Problems found while a template is built go here instead of into the log; for tools.
void SetProblemListener(std::function<void(std::string)> listener);

}  // namespace sprout
