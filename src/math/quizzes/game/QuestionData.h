#pragma once
// The questions of a quiz package. The package's scene contains the pictures and the right answers, its
// bundle the texts.
#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout::MathTest {

// The base class of components that exist only once in a quiz scene.
template <class T>
class SceneSingleton : public Component {
 public:
  static inline Ref<T> ProxyFace;
  void Awake() override { ProxyFace = static_cast<T*>(this); }
};

// The kinds of quiz questions, with the numbers that scene files use. The first four are single-choice
// questions, which differ only in the frame around the chosen picture.
enum QuestionType { Tall, Wide, BelowPicture, InRow, MultiChoice, UpAndDown, JoinLines, DragSorting };

struct SpriteField {
  bool right = false;
  int type = Tall;
  Asset<Picture> sprite;
};

struct QuestionField {
  // The question's pictures, in the order of their places in the layout.
  std::vector<SpriteField> sprites;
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
  bool value = false;  // true if the child's answer was right
  bool isAnswer = false;
};

// Returns the number that follows `prefix` in a name: 3 for "object_3" with the prefix "object_". Returns 0
// if there is none.
int NumberAfter(std::string_view prefix, std::string_view name);
inline int SlotNumber(const Object& slot) { return NumberAfter("object_", slot.Name()); }

namespace MathGameResources {
// Loads a file from the bundle of the running quiz.
template <class T>
Asset<T> Load(std::string_view path, bool mainFramework = true) {
  return TryLoad<T>(mainFramework ? path : path.substr(0, path.find('.')));
}
}  // namespace MathGameResources

}  // namespace sprout::MathTest
