/*
 * Lists the fields of the quiz data types by name, and reads the numbers at the end of object
 * names.
 */
#include "math/quizzes/game/QuestionData.h"

namespace sprout {
using namespace MathTest;

// The prefix counts only at the start: "my_object_3" gives 0 for "object_".
int MathTest::NumberAfter(std::string_view prefix, std::string_view name) {
  return name.starts_with(prefix) ? int(ParseNumber(name.substr(prefix.size()))) : 0;
}

DESCRIBE(SpriteField, Field(right), Field(type), Field(sprite));
DESCRIBE(QuestionField, Field(sprites));
DESCRIBE(StaticConfig, Field(questionFields));
DESCRIBE(DataInfo, Field(text));
DESCRIBE(QuestionData, Field(questions));
DESCRIBE(TextureInfo, Field(name));
DESCRIBE(TextureData, Field(textures));

}  // namespace sprout
