#pragma once
// The data of a test package's questions. Pictures and right answers are in the scene, texts in the bundle.
#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout::MathTest {

// A component that exists once in a test's scene.
template <class T>
class SceneSingleton : public Component {
 public:
  static inline Ref<T> ProxyFace;
  void Awake() override { ProxyFace = static_cast<T*>(this); }
};

// The kinds of questions, as scene files number them. The first four are single-choice questions, which
// differ only in their frames.
enum QuestionType { Tall, Wide, BelowPicture, InRow, MultiChoice, UpAndDown, JoinLines, DragSorting };

struct SpriteField {
  bool right = false;
  int type = Tall;
  Asset<Picture> sprite;
};

struct QuestionField {
  std::vector<SpriteField> sprites;  // the pictures, in the order of their places in the layout
  const SpriteField& getSprite(int index) const { return sprites.at(index); }
  int Length() const { return int(sprites.size()); }
};

class StaticConfig : public SceneSingleton<StaticConfig> {
 public:
  std::vector<QuestionField> questionFields;
  const QuestionField& getQuestion(int index) const { return questionFields.at(index); }
  int getCount(int index) const { return getQuestion(index).Length(); }
  const std::vector<SpriteField>& getSprite(int index) const { return getQuestion(index).sprites; }
};

struct DataInfo {
  std::string text;
};
struct QuestionData {
  std::vector<DataInfo> questions;
};
struct TextureInfo {
  std::vector<DataInfo> name;
};
struct TextureData {
  std::vector<TextureInfo> textures;
};

struct ExamData {
  bool value = false;  // the answer was right
  bool isAnswer = false;
};

// Reads the number after a prefix: 3 for "object_3". Returns 0 if there is none.
int NumberAfter(std::string_view prefix, std::string_view name);
inline int SlotNumber(const Object& slot) { return NumberAfter("object_", slot.Name()); }

namespace MathGameResources {
// Loads a resource from the test's bundle.
template <class T>
Asset<T> Load(std::string_view path, bool mainFramework = true) {
  return TryLoad<T>(mainFramework ? path : path.substr(0, path.find('.')));
}
}  // namespace MathGameResources

}  // namespace sprout::MathTest
