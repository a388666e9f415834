/*
 * Gives each part of a question its picture, sound and optional skeleton animation, and manages
 * where cards lie on blanks, lines and boxes. InitSubQuestionInformation has to run first, because
 * pictures, sounds and animation numbers are taken from the data it stores. A tap starts the
 * moving animation, and its completion event brings back the idle one. A blank keeps a single card
 * and a line keeps a list sorted by position, whereas a box only suggests a free spot and leaves
 * its list to the question.
 */
#include "pinyin/papers/widgets/SubQuestion.h"

#include "engine/core/Type.h"
#include "engine/skeleton/Skeleton.h"
#include "ui/AudioManager.h"
#include "ui/lists/MyLayout.h"

namespace sprout {

DESCRIBE(SubQuestion, Field(m_BG));
DESCRIBE(SubQuestion_Choice, Base(SubQuestion));
DESCRIBE(SubQuestion_DoubleChoice, Base(SubQuestion));
DESCRIBE(SubQuestion_Supplement, Base(SubQuestion));
DESCRIBE(SubQuestion_Classify, Base(SubQuestion), Field(m_BGSprite), Field(m_WordClassSprite), Field(room));
DESCRIBE(SubQuestion_Link, Base(SubQuestion));

void SubQuestion::InitSubQuestionInformation(const SubQuestionInformation& subInfo) {
  m_SubQuestionInformation = subInfo;
  m_SubAudioClip = ReadTestInformation::getInstance().LoadAudio(m_SubQuestionInformation.audioName);
  // The sound is loaded even without a picture, but the animation is not, because LoadAnimation
  // attaches it to the picture.
  if (!m_BG) return;
  m_BG->picture = Load<Picture>(m_SubQuestionInformation.imagePath);
  if (m_SubQuestionInformation.animationIndex != -1) LoadAnimation();
}

// Loads the skeleton animation of the picture.
void SubQuestion::LoadAnimation() {
  const std::string& name = ReadTestInformation::getInstance().SubQuestionArmatureName;
  m_Animation = SkeletonStore::Shared().Build(name, "SubQuestionAnimation");
  // Without a skeleton the still picture remains, and Play does nothing.
  if (!m_Animation) return;
  m_Animation->object->SetParent(m_BG->object->Parent());
  if (Object* body = m_Animation->object->Child("body")) {
    // Copies the position of the picture while both objects still have the same parent. Then the
    // picture becomes a child of "body", so that it moves with the skeleton, and its own offset is
    // cleared so that it isn't counted twice.
    m_Animation->object->SetLocalPosition(m_BG->object->LocalPosition());
    m_BG->object->SetParent(body);
    m_BG->object->SetLocalPosition({});
  }
  Play(0);
  m_Animation->complete.Add([this](std::string animation) { SubAnimationEvent(animation); });
}

// Animations are named by their numbers. With animationIndex 4, "4" is the idle animation and "5"
// the moving one; only the end of "5" goes back to idle and allows the next tap.
void SubQuestion::SubAnimationEvent(const std::string& completed) {
  if (completed != std::to_string(m_SubQuestionInformation.animationIndex + 1)) return;
  m_isAnimationing = false;
  Play(0);
}

void SubQuestion::Play(int offset, int times) {
  if (m_Animation) m_Animation->Play(std::to_string(m_SubQuestionInformation.animationIndex + offset), times);
}

bool SubQuestion::IsPicture(const Object* hit) const { return m_BG && hit == m_BG->object; }

void SubQuestion::OnAnimationClick() {
  if (m_isAnimationing) return;
  // Becomes true only if there is a skeleton. Without one no completion event would ever reset it,
  // and the picture would ignore all taps after the first.
  m_isAnimationing = m_Animation;
  Play(1, 2);
  PlaySubAudio();
}

void SubQuestion::PlaySubAudio() const {
  if (AudioManager* audio = AudioManager::_instance()) audio->PlaySubAudio(m_SubAudioClip);
}

Box SubQuestionWithLine::LineBounds() const {
  return object->Child("Line")->Get<SpriteView>()->WorldBounds();
}

void SubQuestion_Choice::OpenLayout(bool isOnly) {
  // Finds the cards among the children, so they must have been attached to this blank before the
  // call.
  const std::vector<Word_Choice*> words = object->GetAllBelow<Word_Choice>();
  std::vector<Ref<Object>> row;
  for (Word_Choice* word : words) row.push_back(word->object);
  MyLayout::Get(object->Child("WordLayout"))->OpenLayout(row, isOnly ? 5 : 3, false, false);
  for (Word_Choice* word : words) word->Rest(0.6f);
}

void SubQuestion_Choice::SetWord(Word_Choice* word) {
  // Dropping the same card on its blank again must not send it back to the row.
  if (m_UsingWord && m_UsingWord.get() != word) m_UsingWord->MoveBack();
  m_UsingWord = word;
}

void SubQuestion_Choice::RemoveWord(const Word_Choice* word) {
  // A card that was dragged but never lay here leaves the blank as it is.
  if (m_UsingWord.get() == word) m_UsingWord = nullptr;
}

void SubQuestion_Supplement::OpenLayout(int subLength) {
  struct Measures {
    float line, row;
  };
  static constexpr Measures ByLines[] = {{10, 4}, {5, 1.8f}, {3, 0.7f}};
  // One line gets {10, 4}, two get {5, 1.8} and three or more get {3, 0.7}: for four lines, clamp
  // gives 3 and so index 2.
  const Measures measures = ByLines[std::clamp(subLength, 1, 3) - 1];
  auto* line = object->Child("Line")->Get<SpriteView>();
  line->size = Vec2{measures.line, line->DrawnSize().y};

  std::vector<Ref<Object>> row;
  for (auto& word : WordList) row.push_back(word->object);
  MyLayout::Get(object->Child("LineLocation"))->OpenLayout(row, measures.row, true, subLength == 1);
  // Adds the line's offset to the cards' positions, because the cards are children of the question and not of
  // the line.
  for (auto& card : row) card->SetLocalPosition(card->LocalPosition() + Vec3{object->LocalPosition().x, 0});
}

void SubQuestion_Supplement::AddWord(Word* word) {
  WordList.push_back(word);
  // The card must already be at its final position, as the list is not sorted again when a card
  // moves. The question numbers the answers by this order, from left to right.
  std::ranges::stable_sort(WordList, {}, [](const Ref<Word>& card) { return card->object->Position().x; });
}

void SubQuestion_Classify::InitSubQuestionInformation(const SubQuestionInformation& subInfo) {
  // Comes first, because LoadImage reads the image path that the base class stores.
  SubQuestion::InitSubQuestionInformation(subInfo);
  LoadImage();
}

void SubQuestion_Classify::LoadImage() {
  m_WordClassSprite->picture = Load<Picture>(m_SubQuestionInformation.imagePath);
  RestSubQuestion();
}

void SubQuestion_Classify::Light(bool on) {
  m_BGSprite->picture =
      Load<Picture>(on ? "Sprites/Test/Other/ClassifyCase_Touch" : "Sprites/Test/Other/ClassifyCase");
  m_WordClassSprite->color = on ? Color{1, 0, 0, 1} : Color{0.5f, 0.5f, 0.5f, 1};
}

Box SubQuestion_Classify::Bounds() const { return m_BGSprite->WorldBounds(); }

// Returns a random position for a card in the box. Of 24 random positions it takes the one farthest from the
// other cards, so that cards rarely cover each other.
Vec2 SubQuestion_Classify::GetOrderPoint() const {
  Vec2 best;
  // Lower than any possible gap, so the first draw is always accepted and `best` is always set.
  float widestGap = -1;
  for (int draw = 0; draw < 24; ++draw) {
    const Vec2 offset = room * Vec2{Chance::Float(-0.5f, 0.5f), Chance::Float(-0.5f, 0.5f)};
    // Lies in the space of the box's parent. The distances below are only meaningful if the cards
    // have the same parent as the box.
    const Vec2 point = Vec2(object->LocalPosition()) + offset;
    // In an empty box the gap is the distance from the middle, so the first card tends to lie far
    // to one side and leaves space for others. Otherwise the gap is the distance to the nearest
    // card, at most room.x: with room.x = 2 and cards 1.2 and 0.7 away, it is 0.7.
    float gap = m_SettedWordList.empty() ? std::abs(offset.x) : room.x;
    for (auto& word : m_SettedWordList) gap = std::min(gap, Distance(point, word->object->LocalPosition()));
    if (gap <= widestGap) continue;
    widestGap = gap;
    best = point;
  }
  return best;
}

void SubQuestion_Link::OnTouchBegan() {
  // Each linkable picture needs a second image at the same path with "-Touch" added.
  m_BG->picture = Load<Picture>(m_SubQuestionInformation.imagePath + "-Touch");
  Play(1, 0);
  PlaySubAudio();
}

void SubQuestion_Link::OnTouchEnded() {
  m_BG->picture = Load<Picture>(m_SubQuestionInformation.imagePath);
  // Returns to idle as soon as the finger is lifted, without waiting for the completion event.
  Play(0);
}

}  // namespace sprout
