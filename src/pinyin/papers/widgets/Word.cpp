/*
 * Gives a question's card its text or tone mark, its sound and its animation, and lets it react to
 * touch. InitInformation has to run first, because the other steps read `info` and what was loaded
 * with it. Rest stores a position and a scale, and MoveBack later brings the card back to both.
 * The kinds of cards differ in small overrides: Word_Link swaps its background while it is
 * touched, and Word_Sort tilts again once it is back.
 */
#include "pinyin/papers/widgets/Word.h"

#include "engine/core/Type.h"
#include "engine/physics/HitShapes.h"
#include "engine/skeleton/Skeleton.h"
#include "ui/AudioManager.h"

namespace sprout {

DESCRIBE(Word, Field(face), Field(m_BGSpriteRenderer), Field(label), Field(size), Field(margin),
         Field(widest));
DESCRIBE(Word_Choice, Base(Word));
DESCRIBE(Word_Classify, Base(Word));
DESCRIBE(Word_Link, Base(Word));
DESCRIBE(Word_Sort, Base(Word));

namespace {
constexpr float GlideSpeed = 10;
constexpr Vec2 TouchMargin{0.2f, 0.35f};
}  // namespace

void Word::InitInformation(const QuestionWordInformation& word) {
  info = word;
  m_AudioClip = ReadTestInformation::getInstance().LoadAudio(word.audioName);
  FitText();
  if (HasArmature()) LoadAnimation();
}

// Widens the card to fit its text, up to `widest`, and then shrinks the text if it is still too
// long. With a margin of 0.5 and `widest` 10, a text of width 12 gives a card of width 10, and the
// label shrinks to 9/12 of its size.
void Word::FitText() {
  if (Asset<Picture> mark = ReadTestInformation::getInstance().LoadToneMark(info.answerString)) {
    auto* shown = Object::Create("mark", label->object)->Add<SpriteView>();
    shown->picture = mark;
    shown->order = label->order;
  } else {
    label->text = info.answerString;
  }
  const float textWidth = label->PreferredWidth();
  size.x = std::clamp(textWidth + 2 * margin, size.x, widest);
  if (textWidth > size.x - 2 * margin) label->size = label->size * (size.x - 2 * margin) / textWidth;
  if (m_BGSpriteRenderer) m_BGSpriteRenderer->size = size;
  // The touch area is larger than the card: a card of 1 by 1 gets 1.2 by 1.35.
  object->Get<DeepBox>()->size = Vec3(size + TouchMargin, 1);
}

float Word::TextSize() const { return label->size; }
void Word::SetTextSize(float points) { label->size = points; }

// Loads the card's skeleton animation. From the number `animationIndex` on, the skeleton has three animations
// for the card: idle, pressed and released.
void Word::LoadAnimation() {
  m_Animation =
      SkeletonStore::Shared().Build(ReadTestInformation::getInstance().WordArmatureName, "WordAnimation");
  if (!m_Animation) return;
  m_Animation->object->SetParent(object);
  if (Object* body = m_Animation->object->Child("body")) face->SetParent(body);
  m_Animation->Play(std::to_string(info.animationIndex));
  if (!IdlesAfterRelease()) return;
  // With `animationIndex` 4, the end of "6" starts "4" again.
  m_Animation->complete.Add([this](std::string name) {
    if (name == std::to_string(info.animationIndex + 2))
      m_Animation->Play(std::to_string(info.animationIndex));
  });
}

void Word::Raise(int orders) {
  for (Visual* part : object->GetAllBelow<Visual>()) part->order = part->order + orders;
}

// Stops a glide that is still under way, because it would go on moving the card while it is held.
// Raise(1) needs exactly one Raise(-1) from OnTouchEnded, or the card keeps a changed drawing
// order.
void Word::OnTouchBegan() {
  StopTweens(object);
  object->SetLocalScale(1);
  Raise(1);
  if (m_Animation) m_Animation->Play(std::to_string(info.animationIndex + 1), 0);
  if (AudioManager* audio = AudioManager::_instance()) audio->PlayWordAudio(m_AudioClip);
}

void Word::OnTouchEnded() {
  Raise(-1);
  const int release = info.animationIndex == 85 ? 88 : info.animationIndex + 2;
  if (m_Animation) m_Animation->Play(std::to_string(release));
}

void Word::Rest(float scale) {
  m_StartPoint = object->LocalPosition();
  object->SetLocalScale(m_DefaultScale = scale);
}

void Word::MoveBack() {
  MoveWord(m_StartPoint, [self = Ref(this)] {
    // The scale has to be set first, because CameHome may call Tilt, whose Size() depends on it.
    self->object->SetLocalScale(self->m_DefaultScale);
    self->CameHome();
  });
}

void Word::MoveWord(Vec2 orderPoint, Action arrived) {
  MoveLocalTo(object, orderPoint, {.speed = GlideSpeed, .ease = Ease::Linear, .end = std::move(arrived)});
}

Box Word::Bounds() const {
  const Vec2 middle = object->Position();
  return Box::Around(middle - Size() / 2, middle + Size() / 2);
}

void Word_Link::OnTouchBegan() {
  Word::OnTouchBegan();
  m_BGSpriteRenderer->picture = Load<Picture>("Sprites/Test/Other/LinkBG-Touch");
}

void Word_Link::OnTouchEnded() {
  Word::OnTouchEnded();
  m_BGSpriteRenderer->picture = Load<Picture>("Sprites/Test/Other/LinkBG");
}

void Word_Sort::OnTouchBegan() {
  object->SetLocalRotation(0);
  Word::OnTouchBegan();
}

// Tilts the card a little. Cards with tone marks stay upright, because a tilted mark would look like another
// one. Long cards stay upright, too, because they would otherwise cover parts of the grid.
void Word_Sort::Tilt() {
  constexpr float Long = 1.2f;
  // In UTF-8, each byte of a letter such as "ā" is over 127. A signed char can't hold such a
  // value, so the bytes are read as unsigned.
  const bool hasMark = std::ranges::any_of(info.answerString, [](unsigned char byte) { return byte > 127; });
  const bool staysUpright = hasMark || Size().x > Long;
  // Cards that count as upright still turn a little, by at most 45 * 0.2 = 9.
  object->SetLocalRotation(static_cast<float>(Chance::Int(-45, 45)) * (staysUpright ? 0.2f : 1));
}

}  // namespace sprout
