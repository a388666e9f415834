/*
 * Runs the listening part of an assessment and its score sheet as a chain of timed tasks. Start
 * checks the questions and launches Open, which ends by letting taps through. Update passes taps
 * to HandleTouch: Choose records a picture, Confirm comments on it, and NextQuestion brings in the
 * next word or, after the last one, the first sentence. ShowScoreSheet saves and lists the
 * results, and clickType leads from a row back to its question. The tasks share the flags
 * isWorking, isqueding, onequeding and isSheetUp, which decide what a tap may do, while ischongce
 * sends a repeated question back to the sheet.
 */
#include "english/assessments/game/CapabilityAssessment.h"

#include "engine/device/HostDevice.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "engine/physics/HitShapes.h"
#include "english/assessments/game/UnsentResults.h"
#include "english/assessments/list/AssessmentSceneHelper.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "english/speech/SpokenAnswer.h"
#include "platform/DataConverter.h"
#include "resources/loading/BundleRegistry.h"
#include "sharing/ImageConfig.h"
#include "ui/GameManager.h"
#include "ui/Say.h"
#include "ui/ScreenFitting.h"

namespace sprout {

static constexpr float MarkerWay = 5.5f, SlideTime = 0.3f, Aside = 8;
// Where clickType puts the panel that the repeated question doesn't use.
static constexpr Vec2 Parked{-7.86f, -7.05f};

void CapabilityAssessment::Start() {
  firstVisit = GuideIsDone.Get();
  Checkpoints = object->Get<AssessmentConfig>();
  Checkpoint = Checkpoints->Checkpoint;
  Ref(Part("heimu"))->groupAlpha = 0;
  for (std::string_view name : {"queding", "quxiao", "complete"}) ScreenFixedUtil::Fixed(Part(name));
  Show({"complete", "Rerecord", "luyin", "heimu", "zefscore", "bj2", "queding"}, false);

  FirstQuestionCount = int(Tables().FirstpassEnglish1.size());
  TwoQuestionCount = int(Tables().SecondQuestionsEnglish.size());
  AllQuestionCount = FirstQuestionCount + TwoQuestionCount;
  // Both parts need at least one question. When this fails, isWorking is still false, so taps do
  // nothing. Past this check AllQuestionCount is at least 2, so the division below is never by
  // zero.
  if (FirstQuestionCount == 0 || TwoQuestionCount == 0)
    return ShowMsg("未获取到资源信息", AssessmentSceneHelper::ActionBack);
  // Spreads the questions evenly over the marker's way. With 11 questions a step is 5.5 / 10 =
  // 0.55, so question 1 is at x = -5.5 and question 11 at x = 0.
  Xnumber = MarkerWay / float(AllQuestionCount - 1);
  MyChoice.resize(FirstQuestionCount);
  Judgelist.resize(FirstQuestionCount);
  // Starts as NotScored rather than 0, so that the score sheet can tell a sentence without a score
  // from a wrong one.
  MyChoice2.resize(TwoQuestionCount, SpokenAnswer::NotScored);
  Frequencyarr.resize(AllQuestionCount);
  LayOutHearing(0);
  StartTask(Open());
}

void CapabilityAssessment::Show(std::initializer_list<std::string_view> names, bool shown) const {
  for (std::string_view name : names) Part(name)->SetActive(shown);
}

void CapabilityAssessment::SetTouchable(std::string_view name, bool touchable) const {
  Part(name)->Get<FlatShape>()->SetEnabled(touchable);
}

// The entry must be an index in the scene's list of recordings, because at() throws for any other.
void CapabilityAssessment::PlayVoice(int entry) const {
  Part("audio")->Get<AudioSource>()->Play(mp3Config::getInstance->mp3.at(entry));
}

void CapabilityAssessment::PlayQuestion(const std::string& text) const {
  const std::string path = fmt::format("Audios/level_{}/{}.mp3", Checkpoint, text);  // not an asset
  const auto clip = ResourcesUtil::Load<Clip>(path);
  if (!clip) LogError("The assessment lacks {}", path);
  Part("audio")->Get<AudioSource>()->Play(clip);
}

void CapabilityAssessment::ShowPicture(Object* on, const std::string& file) const {
  const std::string path = fmt::format("Sprites/bg/level_{}/{}.png", Checkpoint, file);  // not an asset
  const auto picture = ResourcesUtil::Load<Picture>(path);
  if (!picture) LogError("The assessment lacks {}", path);
  on->Get<SpriteView>()->picture = picture;
}

// Slides a panel in or out. The panel also fades, because a wide screen still shows a part of it after it has
// slid out.
void CapabilityAssessment::Slide(std::string_view panel, Vec2 from, Vec2 to) const {
  // The direction follows from the target alone: a panel that ends at x = 0 comes in, and any
  // other target means that it leaves.
  const bool comes = to.x == 0;
  Part(panel)->SetPosition(from);
  Part(panel)->groupAlpha = comes ? 0 : 1;
  MoveTo(Part(panel), to, {.time = SlideTime, .ease = Ease::Linear});
  // The fade ends 0.05 seconds before the movement does.
  FadeTo(Part(panel), comes ? 1 : 0, {.time = SlideTime - 0.05f});
}

void CapabilityAssessment::MoveMarker(int question, bool glides) const {
  Object* marker = Part("jindutiao1");
  const Vec2 place{Xnumber * float(question - 1) - MarkerWay, marker->LocalPosition().y};
  if (glides) MoveLocalTo(marker, place, {.time = 0.2f, .ease = Ease::Linear});
  else marker->SetLocalPosition(place);
}

void CapabilityAssessment::Update() {
  // Remembers a press until the finger is lifted. If the finger is still down when isWorking
  // becomes true, the press counts then.
  if (Pointer::WentDownOnWorld()) isTouchedPower = true;
  if (!Pointer::IsDown()) isTouchedPower = false;
  // A press while the score sheet is up is used up here without effect, so it can't act on the
  // question after the sheet closes. The rows of the sheet report their taps through clickType.
  if (isWorking && std::exchange(isTouchedPower, false) && !isSheetUp) HandleTouch();
  // StartRecording clears `over`, so the recording time advances in the frames between it and
  // EndRecording.
  if (!over) CountRecording();
}

void CapabilityAssessment::HandleTouch() {
  // Several shapes can lie under the finger. Those that match no case, or whose flag forbids the
  // tap at the moment, are skipped without the animation and the click sound.
  for (FlatShape* shape : Shapes::AllAt(Pointer::World())) {
    Object* hit = shape->object;
    const std::string& name = hit->Name();
    const bool isPicture = name.starts_with("hearing") || name.starts_with("Hearings");
    if (name == "bf" && isbf) Replay();
    else if (name == "luyin" && !luyinstop) StartTask(EndRecording());
    else if (name == "Rerecord") StartRecording();
    else if (name == "complete") Submit();
    else if (name == "queding" && onequeding) StartTask(Confirm());
    else if (isPicture && !isqueding) Choose(int(DataConverter::ToFloat(hit->tag, 0)));
    else continue;
    if (!IsMoving(hit)) PunchScale(hit, 0.06f, {.time = 0.25f});
    PlayOneShot(Load<Clip>("Audios/Effects/click"));
  }
}

Task CapabilityAssessment::Open() {
  co_await Seconds{0.5};
  PlayVoice(Opening);
  co_await Seconds{8};
  // Runs before taps are allowed, so that the finger and mask are in place when the child can
  // choose.
  if (Checkpoint == 1 && firstVisit != 1) GuideToPicture();
  co_await Seconds{0.5};
  PlayHearing();
  isWorking = true;
}

// Shows the current word with its pictures; `chosen` is the position of the marked picture, or 0
// for none. Two pictures use hearingBox2 and the parts Hearings1 and Hearings2, three use
// hearingBox1 and hearing1 to hearing3. If picture 12 is at the chosen position 2, its file is
// "hearing12select". The confirm button replaces its inactive twin as soon as a picture is chosen.
void CapabilityAssessment::LayOutHearing(int chosen) {
  const std::vector<int>& pictures = Tables().Firstpass_List[QuestionNumber - 1];
  const bool hasTwo = pictures.size() == 2;
  Part("hearing")->Child("Text")->Get<Text>()->text = Tables().FirstpassEnglish1[QuestionNumber - 1];
  Show({"hearingBox1"}, !hasTwo);
  Show({"hearingBox2"}, hasTwo);
  for (int position = 1; position <= std::ssize(pictures); ++position)
    ShowPicture(Part(fmt::format("{}{}", hasTwo ? "Hearings" : "hearing", position)),
                fmt::format("hearing{}{}", pictures[position - 1], position == chosen ? "select" : ""));
  onequeding = chosen != 0;
  Show({"queding"}, onequeding);
  Show({"quxiao"}, !onequeding);
}

void CapabilityAssessment::PlayHearing() const {
  PlayQuestion(Tables().FirstpassEnglish1[QuestionNumber - 1]);
  Part("bf")->Get<Armature>()->Play("2", 2);
}

void CapabilityAssessment::Replay() {
  // Blocks further taps on the button for 0.8 seconds, so that the sound isn't restarted by quick
  // tapping.
  isbf = false;
  PlayHearing();
  After(0.8, [this] { isbf = true; }, this);
}

void CapabilityAssessment::Choose(int position) {
  MyChoice[QuestionNumber - 1] = position;
  // Judges at once, but the child can still change its mind until Confirm. If the right position
  // is 2, a tap on 2 stores 1, and a later tap on 1 stores 0. A repeated question overwrites its
  // earlier result in the same way.
  Judgelist[QuestionNumber - 1] = position == Tables().Answerlist[QuestionNumber - 1];
  LayOutHearing(position);
  if (firsttips) StartTask(GuideToReplayAndConfirm());
}

Task CapabilityAssessment::Confirm() {
  if (std::exchange(firsttips3, false)) {
    firsttips4 = true;
    ClearGuide();
  }
  // From here the pictures ignore taps and a second tap on the button can't start this task again.
  isqueding = true;
  onequeding = false;
  const bool isRight = Judgelist[QuestionNumber - 1] == 1;
  PlayVoice(isRight ? Right : Wrong);
  Part("mascot")->Get<Armature>()->Play(isRight ? "happy" : "wave");
  co_await Seconds{1};
  // A question repeated from the score sheet leads back to the sheet, not to the next question.
  if (ischongce) {
    co_await ShowScoreSheet();
    co_return;
  }
  Slide("hearing", {0, HearingY}, {-Aside, HearingY});
  // The marker counts through both parts, so after the last word this is the place of the first
  // sentence.
  MoveMarker(QuestionNumber + 1, true);
  co_await NextQuestion();
}

// Expects that the caller has just started to slide the old panel out. It waits for that slide
// before it changes the contents, because the listening panel is reused for each word. After the
// last word each call moves on to the next sentence.
Task CapabilityAssessment::NextQuestion() {
  isWorking = false;
  co_await Seconds{SlideTime};
  if (QuestionNumber < FirstQuestionCount) {
    ++QuestionNumber;
    LayOutHearing(MyChoice[QuestionNumber - 1]);
    PlayHearing();
    Slide("hearing", {Aside, HearingY}, {0, HearingY});
    co_await Seconds{SlideTime};
    // Allows a new choice only after the panel has arrived.
    isqueding = false;
  } else {
    ++QuestionNumber2;
    StartTask(PresentSentence());
    Slide("spoken", {Aside, SpokenY}, {0, SpokenY});
    co_await Seconds{SlideTime};
    Part("hearing")->SetPosition({-20, HearingY, 0});
    BigQuestionNumber = 2;
  }
  isWorking = true;
}

Task CapabilityAssessment::ShowScoreSheet() {
  // Runs each time the sheet appears, so repeated questions are saved too.
  PostSaveresult();
  isqueding = false;
  ischongce = isSheetUp = true;
  AssessmentUIVertical& list = *Checkpoints->VerticalList;
  list.InitData();
  // Two rows more than questions, for the headings of the two parts.
  list.InitList(AllQuestionCount + 2, std::bind_front(&CapabilityAssessment::clickType, this),
                std::bind_front(&CapabilityAssessment::FillRow, this));
  co_await Seconds{0.5};
  Show({"bj2"}, true);
  // During the tutorial the rows stay inactive until GuideToRetakes enables them.
  if (!firsttips5) isRetest = true;
  Show({"spoken"}, false);
  // The spoken explanation plays only the first time the sheet is shown.
  if (std::exchange(chengjidantips, 1) != 0) co_return;
  PlayVoice(Sheet);
  co_await Seconds{5};
  if (firsttips5) co_await GuideToRetakes();
}

void CapabilityAssessment::FillRow(Object* row, int index) const {
  Object* heading = row->Child(0);
  auto* label = row->Child(1)->Get<SelectionLabel>();
  // Turns a row into a sentence number. With 5 words and 3 sentences, row 0 is a heading, rows 1
  // to 5 are words, row 6 gives 0 and is the second heading, and rows 7 to 9 give sentences 1 to
  // 3.
  const int spoken = index - FirstQuestionCount - 1;
  const bool isHeading = index == 0 || spoken == 0;
  heading->SetActive(isHeading);
  label->object->SetActive(!isHeading);
  // A sentence without a score gets no mark for right or wrong.
  label->Iron->SetEnabled(spoken < 1 || MyChoice2[spoken - 1] != SpokenAnswer::NotScored);
  if (isHeading) {
    heading->Child(0)->Get<Text>()->text = index == 0 ? "听力测试" : "口语测试";
    label->InitDataWithRightOrWrong(index, "", false, LoadImage);
  } else if (spoken > 0) {
    label->InitDataWithRightOrWrong(spoken, Tables().SecondQuestionsEnglish[spoken - 1],
                                    MyChoice2[spoken - 1] == 1, LoadImage);
  } else {
    label->InitDataWithRightOrWrong(
        index, Tables().FirstpassEnglish1[index - 1] + " 的意思是: " + Tables().FirstpassChinese1[index - 1],
        Judgelist[index - 1] == 1, LoadImage);
  }
}

void CapabilityAssessment::LoadImage(bool isRight, SelectionLabel& label) {
  label.Iron->SetPicture(ImageConfig::getInstance()->images.at(isRight ? 0 : 1));
}

void CapabilityAssessment::clickType(const std::string&, int index) {
  // Closing the sheet and testing for it are one step, so a second tap on a row does nothing.
  // While isRetest is false the sheet stays up.
  if (!isRetest || !std::exchange(isSheetUp, false)) return;
  const bool isSpoken = index > FirstQuestionCount;
  Show({"bj2"}, false);
  Show({"spoken"}, true);
  Part("hearing")->SetPosition(isSpoken ? Parked : Vec2{0, HearingY});
  // Slide has faded this panel out, so it must be made visible again.
  Part("hearing")->groupAlpha = 1;
  Part("spoken")->SetPosition(isSpoken ? Vec2{0, SpokenY} : Parked);
  // Rows of sentences are one ahead of the question numbers because of the second heading. With 5
  // words, row 8 is question 7 and sentence 2.
  MoveMarker(isSpoken ? index - 1 : index, false);
  BigQuestionNumber = isSpoken ? 2 : 1;
  QuestionNumber2 = isSpoken ? index - FirstQuestionCount - 1 : 0;
  if (isSpoken) {
    StartTask(PresentSentence());
  } else {
    QuestionNumber = index;
    // Shows no choice, but Judgelist keeps the old result until the child chooses again.
    LayOutHearing(0);
    PlayHearing();
  }
  isWorking = true;
}

void CapabilityAssessment::PostSaveresult() {
  EnglishStudyProgressService::getInstance().UpdateProgressForLevel(AssessmentSceneHelper::LevelId,
                                                                    EnglishStudyType::Assessment, 1);
  // Joins the results in the order of the questions, words first and then sentences.
  std::vector<int> results = Judgelist;
  results.insert(results.end(), MyChoice2.begin(), MyChoice2.end());
  UnsentResults::Save(Checkpoint, results, Frequencyarr, [self = Ref(this)](bool ok, std::string text) {
    // The reply may come after the child has left the assessment.
    if (!self) return;
    HideLoading();
    if (!ok) ShowMsg(std::move(text));
  });
}

// StartRecording gives the device the name "ScoreCallback" as text, so a renamed method needs a
// change there too.
DESCRIBE(CapabilityAssessment, Field(QuestionNumber), Field(QuestionNumber2), Field(BigQuestionNumber),
         Field(Judgelist), Field(MyChoice2), Field(isWorking), Field(isqueding), Field(isRetest), Field(over),
         Method(ScoreCallback), Method(PostSaveresult));

}  // namespace sprout
