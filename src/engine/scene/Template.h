#pragma once
// Templates: trees of objects described in JSON files. Scenes ("Scenes/Name.json") are templates, too.
// docs/engine.md describes the format. One file holds the layouts for phones and tablets.
#include <array>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Resource.h"
#include "engine/core/Value.h"
#include "engine/draw/Layout.h"

namespace sprout {

class Template final : public Resource {
 public:
  static constexpr std::array Endings{".json"};
  static Result<std::shared_ptr<Template>> Decode(std::string bytes, const std::string& path);

  // Creates the whole tree, and only then calls Awake. Problems are logged with file, object and field, and
  // the faulty parts are left out.
  Object* Create(Object* parent = nullptr, std::string_view name = {}) const;
  std::vector<Object*> CreateAll() const;  // creates all root objects of a scene
  // Replaces the template's references to other templates by their contents in advance. A worker can do this.
  void Prepare(Layout layout) const { Compiled(layout); }

  std::string path;
  Value source;

 private:
  struct Node;
  const Node& Compiled(Layout layout) const;
  static std::shared_ptr<Node> Compile(const Record& record, const std::string& file);
  mutable std::shared_ptr<Node> compiled[2];
};

// Creates a copy of a template, named "name(Clone)". Returns null and logs a line if there is no such file.
// For names ending in "…Pad" or "…_pad" without a file, it creates the tablet layout of the template without
// that ending.
Object* Create(std::string_view templatePath, Object* parent = nullptr);
bool TemplateExists(std::string_view templatePath);
Asset<Template> FindTemplate(std::string_view templatePath);

// For tools: receives the problems found while a template is created, instead of the log.
void SetProblemListener(std::function<void(std::string)> listener);

}  // namespace sprout
