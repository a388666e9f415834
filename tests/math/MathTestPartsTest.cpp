#include "math/quizzes/game/DelegateExtension.h"
#include "math/quizzes/game/ListView.h"
#include "math/quizzes/game/MathGameManager.h"
#include "tests/engine/ui/Screen.h"

namespace sprout {
namespace {

using MathTest::ListView;
using MathTestParts = ScreenTest;

TEST_F(MathTestParts, ScoresAreRoundedDown) {
  EXPECT_EQ(MathTest::ScoreOf(3, 1), 66);
  for (int wrong = 0; wrong <= 5; ++wrong) EXPECT_EQ(MathTest::ScoreOf(5, wrong), 100 - 20 * wrong);
}

TEST_F(MathTestParts, MembersAreFoundByNameUntilTheSceneCloses) {
  auto* list = Put("list", {0, 0, 400, 100})->Add<ListView>();
  list->content = Put("content", {0, 0, 10, 100});
  list->item = Put("item", {0, 0, 1, 1});
  auto& members = DelegateExtension::Instance();
  members.SetValue(*list, "horizontal", true);
  members.InvokePrivateMethod(*list, "InitData", std::array<Value, 2>{3, 10});
  EXPECT_EQ(list->content->Size(), Vec2(330, 100));
  EXPECT_EQ(list->content->Child("item3")->AnchoredPosition(), Vec2(-55, 0));
  EXPECT_EQ(members.GetValue<float>(*list, "spacing"), 10);
  members.field_value<float>(*list)["width"] = 50;
  EXPECT_EQ(list->width, 50);
  members.InvokePrivateMethod<ListView>("Dispose");
  EXPECT_EQ(list->content->ChildCount(), 0);

  EXPECT_ANY_THROW(members.InvokePrivateMethod(*list, "Missing"));
  EXPECT_ANY_THROW(members.InvokePrivateMethod("ButtonIron", "Touch"));
  EXPECT_ANY_THROW(members.GetValue<Vec2>(*list, "horizontal"));
  World::Clear();
  EXPECT_FALSE(DelegateExtension::HasInstance());
}

}  // namespace
}  // namespace sprout
