/*
 * Prepares the shared state of a test and then hands over to QuestionController, or refuses the
 * test if none is loaded.
 */
#include "engine/core/Type.h"
#include "engine/skeleton/Skeleton.h"
#include "pinyin/papers/Answer.h"
#include "pinyin/papers/QuestionController.h"
#include "pinyin/ui/GameManagerSpell.h"

namespace sprout {

// Starts a pinyin test: first its clock, then its animations, and then its questions.
class ExamGameController : public Component {
 public:
  void Start() override {
    // Must come first, because LoadQuestionInformation dereferences the current test without
    // checking it.
    if (!ReadTestInformation::getInstance().CurrentTestInformation) return RefusePaper();
    ReadAnswer::getInstance().ResetAttribute();
    LoadTestInformation();
    paper->LoadQuestionInformation();
  }

  Ref<QuestionController> paper;

 private:
  static void LoadTestInformation() {
    const auto& test = ReadTestInformation::getInstance();
    Register("SubQuestionAnimation", test.SubQuestionAnimationPath);
    Register("WordAnimation", test.WordAnimationPath);
  }
  // The names stay the same from test to test, so the previous test's entry is removed before the
  // new skeleton and atlas are loaded under it.
  static void Register(const std::string& name, const std::string& prefix) {
    SkeletonStore& store = SkeletonStore::Shared();
    store.Remove(name);
    store.LoadSkeleton(prefix + "skeleton", name);
    store.LoadAtlas(prefix + "texture", name);
  }
};

DESCRIBE(ExamGameController, Field(paper));

}  // namespace sprout
