/*
 * Builds the display of a question, for the graded test or for the review of the mistakes. Create
 * chooses the prefab by question type and stores the question in it. InitAboutGrade then grades
 * and shows it, while InitSubQuestionByIndex only shows it and relies on marks set by an earlier
 * grading. Both collect the answers and parts in a View through LoadAnswer and pass it to the
 * InitGradeQuestion of the type's class. There, a View with a verdict means the graded test, and
 * one without means the review.
 */
#include "pinyin/papers/grading/GradeQuestion.h"

#include "engine/core/Type.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Button.h"
#include "platform/TextFormats.h"
#include "ui/lists/MyLayout.h"

namespace sprout {
namespace {

// The prefab paths for one type of question: `graded` is used in the graded test and `reviewed` in
// the review.
struct Templates {
  const char *graded, *reviewed;
};
constexpr Templates OfSort{"Prefabs/Test/Grade/Test/Sort/QuestionItem-Sort",
                           "Prefabs/Test/Grade/Mistake/MistakeAnswer-Sort"};
// Create uses the number of the QuestionType as the index, so the order here must follow that
// enumeration. OfSort stands in it twice, because Sort and Select questions share their prefabs.
constexpr std::array ByType{OfSort,
                            Templates{"Prefabs/Test/Grade/Test/Link/QuestionItem-Link",
                                      "Prefabs/Test/Grade/Mistake/MistakeAnswer-Link"},
                            Templates{"Prefabs/Test/Grade/Test/Supplement/QuestionItem-Supplement",
                                      "Prefabs/Test/Grade/Mistake/MistakeAnswer-Supplement"},
                            Templates{"Prefabs/Test/Grade/Test/Classify/QuestionItem-Classify",
                                      "Prefabs/Test/Grade/Mistake/MistakeAnswer-Classify"},
                            Templates{"Prefabs/Test/Grade/Test/Choice/QuestionItem-Choice",
                                      "Prefabs/Test/Grade/Mistake/MistakeAnswer-Choice"},
                            OfSort,
                            Templates{"Prefabs/Test/Grade/Test/DoubleChoice/QuestionItem-DoubleChoice",
                                      "Prefabs/Test/Grade/Mistake/MistakeAnswer-DoubleChoice"}};

void ShowTrueOrFalse(Object* item, bool isRight) {
  item->Child("TrueOrFalse")->Get<Image>()->picture =
      Load<Picture>(isRight ? "Sprites/Test/Other/Grade_True" : "Sprites/Test/Other/Grade_False");
}

// Shows the picture of one part of a question. A tap on the picture plays its sound again.
void ShowPicture(Object* image, const SubQuestionInformation& sub) {
  image->Get<Image>()->picture = Load<Picture>(sub.gradeImagePath);
  const Asset<Clip> voice = ReadTestInformation::getInstance().LoadAudio(sub.audioName);
  // A part without a sound keeps a plain picture that does not react to taps.
  if (!voice) return;
  auto* button = image->Add<Button>();
  // Removes the button's own sound, so that it does not mix with the voice.
  button->sound.clear();
  // The audio source is added once, when the handler is made, and every tap uses it again. The
  // handler keeps its own copies of the source and the clip, because it runs long after this
  // function has returned.
  button->click.Add([source = image->Add<AudioSource>(), voice] { source->Play(voice); });
}

// Joins the texts in the order of the list, so several answers in one blank appear as one word. If
// there is a tone mark picture for the joined text, the picture is shown in place of the text.
void ShowAnswers(Object* item, const Answers& answers) {
  std::string joined;
  for (const Answer* answer : answers) joined += answer->AnswerString;
  Object* label = item->Child("Answer");
  if (Asset<Picture> mark = ReadTestInformation::getInstance().LoadToneMark(joined)) {
    Object* shown = Object::Create("mark", label);
    // Stretches the picture over the whole label. Its proportions are kept below, so it is not
    // distorted.
    shown->SetRect({.anchorMin = {0, 0}, .anchorMax = {1, 1}});
    auto* image = shown->Add<Image>();
    image->picture = mark;
    image->keepsProportions = true;
  } else {
    label->Get<Text>()->text = joined;
  }
}

bool AreMarkedRight(const Answers& answers) {
  // `all_of` is true for an empty list, so without the first check a blank that the child left
  // open would count as right.
  return !answers.empty() && std::ranges::all_of(answers, &Answer::IsPlayerAnswerTrue);
}

}  // namespace

GradeQuestion* GradeQuestion::Create(SharedQuestion question, int randomIndex, bool forReview,
                                     Object* parent) {
  // `at` throws if the type has no entry in the table, instead of reading past its end.
  const Templates& templates = ByType.at(static_cast<size_t>(question->questionType));
  auto* item =
      sprout::Create(forReview ? templates.reviewed : templates.graded, parent)->Get<GradeQuestion>();
  // The question must be stored before InitAboutGrade or InitSubQuestionByIndex is called, as both
  // read it.
  item->InitQuestionInformation(std::move(question), randomIndex);
  return item;
}

GradeQuestion::View GradeQuestion::LoadAnswer(bool isTrueAnswer, std::optional<int> subQuestionIndex) {
  // Must come before the loop below. Prepare may sort the parts, and the view keeps pointers to
  // them. After a later sort, these pointers would lead to different parts.
  Prepare();
  auto& store = ReadAnswer::getInstance();
  // Takes the answers to the whole question, even if only one part is wanted. The classes below
  // narrow them down with AnswersAt.
  View view{.answers = AnswersTo(isTrueAnswer ? store.TrueAnswer : store.PlayerAnswer, QuestionIndex()),
            .isTrueAnswer = isTrueAnswer};
  // Without an index, each part is compared with its own index and is therefore kept. With an
  // index of 2, only part 2 remains.
  for (auto& sub : m_Information->subQuestionList)
    if (subQuestionIndex.value_or(sub.subQuestionIndex) == sub.subQuestionIndex)
      view.subQuestions.push_back(&sub);
  return view;
}

Verdict GradeQuestion::InitAboutGrade() {
  UpdateGradeQuestionTittle();
  auto& store = ReadAnswer::getInstance();
  View view = LoadAnswer(false);
  // The grading sets marks on the same answers that `view` points to, so it must come before
  // InitGradeQuestion, which reads them.
  view.verdict = ComputeGrade(*m_Information, AnswersTo(store.TrueAnswer, QuestionIndex()), view.answers);
  // Every call adds to the total, so a question may be graded only once after PlayerGrade has been
  // reset.
  store.PlayerGrade += view.verdict->points;
  InitGradeQuestion(view);
  return *view.verdict;
}

// Leaves the verdict of the view empty and does not change the score, so it can be called for any
// number of pages.
void GradeQuestion::InitSubQuestionByIndex(std::optional<int> subIndex, bool isTrueAnswer) {
  InitGradeQuestion(LoadAnswer(isTrueAnswer, subIndex));
}

void GradeQuestion::UpdateGradeQuestionTittle() {
  // `m_RandomIndex` counts from 0, so the first question gets the Chinese number for 1.
  object->Child("Tittle")->Get<Text>()->text =
      ApplicationUtil::GetChineseNum(m_RandomIndex + 1) + "、" + m_Information->questionName;
}

// A graded Choice question. Each blank shows its picture, the answer, and a mark for right or wrong.
class GradeQuestion_Choice : public GradeQuestion {
  void InitGradeQuestion(const View& view) override {
    for (auto* sub : view.subQuestions) {
      const Answers answers = AnswersAt(view.answers, sub->subQuestionIndex);
      Object* item =
          sprout::Create("Prefabs/Test/Grade/Test/Choice/SubQuestion", object->Child("SubQuestions"));
      ShowPicture(item->Child("Image"), *sub);
      ShowAnswers(item, answers);
      // The correct answers get the mark for right without a check. A blank that the child left
      // open gets the mark for wrong.
      ShowTrueOrFalse(item, view.isTrueAnswer || AreMarkedRight(answers));
    }
  }
};
// A Supplement blank can hold several answers. The display for Choice suits it as it is, because
// it joins the texts and asks for a right mark on all of them.
class GradeQuestion_Supplement : public GradeQuestion_Choice {};

// A graded DoubleChoice question, with one picture and one mark for right or wrong for all blanks together.
class GradeQuestion_DoubleChoice : public GradeQuestion {
  void InitGradeQuestion(const View& view) override {
    // The question must have at least one part: `at` throws if the list is empty.
    ShowPicture(object->Child("Image"), *view.subQuestions.at(0));
    for (auto* sub : view.subQuestions)
      ShowAnswers(
          sprout::Create("Prefabs/Test/Grade/Test/DoubleChoice/SubQuestion", object->Child("SubQuestions")),
          AnswersAt(view.answers, sub->subQuestionIndex));
    // Looks at the answers of all blanks together, so a single wrong one gives the whole question
    // the mark for wrong.
    ShowTrueOrFalse(object, view.isTrueAnswer || AreMarkedRight(view.answers));
  }
};

// A graded Link question, with an item for each picture. GradeLink leaves no marks on the answers,
// so right or wrong has to come from the verdict.
class GradeQuestion_Link : public GradeQuestion {
  // Puts the pictures into the random order that the child saw in the test.
  void Prepare() override {
    // Sorts the question's own list in place. A further call leaves the order unchanged, as the
    // sort is stable.
    std::ranges::stable_sort(m_Information->subQuestionList, {}, &SubQuestionInformation::randomIndex);
  }
  void InitGradeQuestion(const View& view) override {
    const char* path = view.verdict ? "Prefabs/Test/Grade/Test/Link/SubQuestion"
                                    : "Prefabs/Test/Grade/Mistake/MistakeItem_Link";
    for (auto* sub : view.subQuestions) {
      Object* item = sprout::Create(path, object->Child("SubQuestions"));
      ShowPicture(item->Child("Image"), *sub);
      ShowAnswers(item, AnswersAt(view.answers, sub->subQuestionIndex));
      // The review shows only parts that were wrong. So without a verdict, the child's answer gets
      // the mark for wrong and the correct answer the mark for right.
      ShowTrueOrFalse(item, view.verdict
                                ? !std::ranges::count(view.verdict->wrongSubQuestions, sub->subQuestionIndex)
                                : view.isTrueAnswer);
    }
  }
};

// A graded Classify question. It shows a row of cards for each box, and on each card a mark for right or
// wrong.
class GradeQuestion_Classify : public GradeQuestion {
  void InitGradeQuestion(const View& view) override {
    for (auto* sub : view.subQuestions) {
      // The graded test adds a new row for each box. A page of the review shows a single box, so
      // its picture and cards go straight into the prefab.
      Object* line =
          view.verdict ? sprout::Create("Prefabs/Test/Grade/Test/Classify/SubQuestion", object) : object;
      ShowPicture(line->Child("ClassifyImage"), *sub);
      // Must follow ShowPicture, because the size is taken from the picture that is set there.
      line->Child("ClassifyImage")->Get<Image>()->UseNaturalSize();
      for (Answer* answer : AnswersAt(view.answers, sub->subQuestionIndex)) {
        Object* item =
            sprout::Create("Prefabs/Test/Grade/Test/Classify/AnswerItem", line->Child("AnswerItems"));
        ShowAnswers(item, {answer});
        // GradeClassify sets this mark on the cards it finds in the right box. The correct answers
        // are not marked there, so they must already carry it.
        ShowTrueOrFalse(item, answer->IsPlayerAnswerTrue);
      }
    }
  }
};

// A graded Sort or Select question. It shows the cards on a four-line grid, at the heights where the child
// put them.
class GradeQuestion_Sort : public GradeQuestion {
  static constexpr float TopGridPosY = 45, TopLinePosY = 25, CenterGridPosY = 0, BottomLinePosY = -25,
                         BottomGridPosY = -45;
  // The heights of the rows and lines on the four-line grid, in the order of the enumeration PointLayer.
  static constexpr std::array Heights{0.f,           TopGridPosY, TopLinePosY, CenterGridPosY, BottomLinePosY,
                                      BottomGridPosY};

  void InitGradeQuestion(const View& view) override {
    Object* grid = object->Child("AnswerWords");
    std::vector<Ref<Object>> row;
    for (Answer* answer : view.answers) {
      Object* card = sprout::Create("Prefabs/Test/Grade/Test/Sort/SortText", grid);
      // The number of the layer is the index: 1 gives a height of 45, 3 gives 0 and 5 gives -45.
      card->SetLocalPosition({0, Heights[static_cast<size_t>(answer->PointLayer)]});
      ShowAnswers(card, {answer});
      row.push_back(card);
    }
    MyLayout::Get(grid)->OpenLayout(grid, row, 3);
    // Cards of these types are not marked one by one, so the question has one mark, taken from the
    // verdict. In the review no mark is set.
    if (view.verdict) ShowTrueOrFalse(object, view.verdict->isRight);
  }
};

DESCRIBE(GradeQuestion_Choice);
DESCRIBE(GradeQuestion_Supplement);
DESCRIBE(GradeQuestion_DoubleChoice);
DESCRIBE(GradeQuestion_Link);
DESCRIBE(GradeQuestion_Classify);
DESCRIBE(GradeQuestion_Sort);

}  // namespace sprout
