#include "writing/tracing/LetterSheet.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/draw/Camera.h"
#include "engine/draw/InkSurface.h"
#include "engine/draw/SpriteView.h"
#include "engine/text/Text.h"
#include "writing/tracing/Pickups.h"
#include "writing/tracing/SmallLetter.h"
#include "writing/tracing/TeachingBehaviour.h"
#include "writing/tracing/WriteGame.h"

namespace sprout {

// The LetterSheet wakes before all other components of the scene, because it creates what they use.
DESCRIBE(LetterSheet, Order(-100), Field(letters), Field(paper), Field(pale), Field(strokes), Field(numbers),
         Field(numbersShown), Field(skipStart), Field(skipSize));

namespace {

// Sizes of the paper and of the letters on it, in world units.
constexpr Vec2 PaperSize{6.8f, 5.6f}, LetterRoom{5.4f, 3.9f};
constexpr float LargestUnit = 2.9f, PickupDistance = 0.85f;
constexpr float SmallWidth = 1.3f, SmallUnit = 0.58f, SmallRuleWidth = 1.45f;
constexpr int MostPickups = 7;
// Widths of the strokes, relative to the height of a small letter.
constexpr float PaleWidth = 0.24f, InkWidth = 0.19f;
// Heights of the four guide lines of an exercise book. The base line is 0, and a small letter is 1 high.
constexpr float Rules[] = {-1.36f, -0.12f, 1.12f, 2.36f};

Box Around(Vec2 middle, Vec2 size) { return Box::Around(middle - size / 2, middle + size / 2); }

TweenPath* AddPath(Object* parent, const std::string& name, const Stroke& nodes) {
  auto* path = Object::Create(name, parent)->Add<TweenPath>();
  path->pathName = name;
  path->nodes.assign(nodes.begin(), nodes.end());
  path->nodeCount = int(nodes.size());
  return path;
}

// Adds the four guide lines of an exercise book to the paper, except for those that would lie outside it.
void AddRules(Object* sheet, const LetterStrokes& placed, Vec2 size, const char* look) {
  for (float rule : Rules) {
    float y = placed.baseLine + rule * placed.unit - sheet->Position().y;
    if (std::abs(y) > size.y / 2) continue;
    Create(look, sheet)->Get<Line>()->points = std::vector<Vec2>{{-size.x / 2, y}, {size.x / 2, y}};
  }
}

}  // namespace

void LetterSheet::Awake() {
  auto stored = LetterStrokes::Load(letters);
  if (!stored) return LogError("there are no strokes for \"{}\"", letters);
  LetterStrokes large = stored->Fitted(Around(paper->Position(), LetterRoom), LargestUnit);
  DrawLetter(large);
  // In the English sub-app, the small model letter and the animal that the child drags along the strokes have
  // their own cameras, so the main camera leaves them out.
  if (Camera* main = Camera::Main())
    for (auto* own : object->GetAllBelow<Camera>(true)) main->layers = main->layers & ~own->layers;

  Building together;
  AddRules(paper, large, PaperSize - Vec2{0.4f, 0.3f}, "Tracing/Parts/Rule");
  for (int i = 0; i < std::ssize(large.strokes); ++i) {
    AddStroke(large.strokes[i], i + 1, InkWidth * large.unit);
    AddPickups(large.strokes[i], i + 1);
  }
  AddNumbers(large);
  AddSmallModel(*stored);
  LeadHelpers(large);
}

void LetterSheet::DrawLetter(const LetterStrokes& large) {
  Vec2 pixels = PaperSize * PixelsPerUnit;
  InkSurface ink(int(std::lround(pixels.x)), int(std::lround(pixels.y)));
  LetterStrokes drawn = large.Placed(pixels / 2 - Vec2(paper->Position()) * PixelsPerUnit, PixelsPerUnit);
  Pen pen{.color = pale, .width = PaleWidth * drawn.unit};
  for (const Stroke& stroke : drawn.strokes)
    for (size_t i = 1; i < stroke.size(); ++i) ink.Line(pen, stroke[i - 1], stroke[i]);
  paper->Child("letter")->Get<SpriteView>()->picture = ink.picture();
  if (Object* slot = paper->Child("letterArmature/letter"))
    slot->Get<ArmatureSlot>()->replacement = ink.picture();
}

void LetterSheet::AddStroke(const Stroke& nodes, int number, float width) {
  Object* stroke = Create("Tracing/Parts/Stroke", strokes);
  stroke->SetName(fmt::format("stroke{}", number));
  TweenPath* path = AddPath(stroke, fmt::format("path{}", number), nodes);
  auto* hint = stroke->GetBelow<DrawTipsLine>(true);
  auto* ready = stroke->GetBelow<DrawReadyLine>(true);
  auto* traced = stroke->GetBelow<DrawTouchLine>(true);
  ready->m_Path = traced->m_TweenPath = path;
  ready->object->Get<Line>()->width = traced->object->Get<Line>()->width = width;
  if (number == 1) {
    traced->m_StartSkipPoint = skipStart;
    traced->m_SkipSize = skipSize;
  }

  // Shows the stroke as a line with an arrow, until the child has traced it.
  Object* way = ready->object->Child("StartLine");
  way->Get<Line>()->points = nodes;
  Vec2 last = nodes.back() - nodes[nodes.size() - 2];
  way->Child("arrow")->SetPosition(nodes.back());
  way->Child("arrow")->SetRotation(std::atan2(last.y, last.x) * 180 / std::numbers::pi_v<float> - 90);

  if (auto* teaching = object->GetBelow<TeachingBehaviour>()) {
    teaching->m_Paths.push_back(path);
    teaching->m_ReadyLine.push_back(ready);
    teaching->m_TouchLines.push_back(traced);
  }
  auto* game = object->GetBelow<GameController>();
  if (!game) return;
  game->m_Paths.push_back(path);
  game->m_ReadyLine.push_back(ready);
  game->m_TouchLines.push_back(traced);
  PickupThingsController* pickups = game->m_PickupThingsController;
  if (pickups && pickups->m_IsNewVersion) game->m_PlayerVectors.push_back(nodes.front());
  else game->m_TipsLines.push_back(hint);
}

void LetterSheet::AddPickups(const Stroke& nodes, int number) {
  auto* pickups = object->GetBelow<PickupThingsController>();
  if (!pickups) return;
  Object* list = Object::Create(fmt::format("pickups{}", number), pickups->object);
  list->Add<ListOfPickupThing>();
  for (Vec2 place : SpreadAlong(nodes, PickupDistance, MostPickups))
    Create("Tracing/Parts/Pickup", list)->SetPosition(place);
}

void LetterSheet::AddNumbers(const LetterStrokes& large) {
  if (!numbers) return;
  int number = 0;
  for (Vec2 place : NumberPlaces(large.strokes, numbersShown ? PaleWidth * large.unit / 2 + 0.3f : 0.72f)) {
    Object* mark = Create("Tracing/Parts/Number", numbers);
    mark->SetPosition(place);
    mark->SetLocalScale(numbersShown ? 1 : 0);
    mark->GetBelow<Text>()->text = std::to_string(++number);
  }
}

// Fills the small model letter beside the paper. All four guide lines are shown with it, so that the child
// sees how high the letter is.
void LetterSheet::AddSmallModel(const LetterStrokes& stored) {
  auto* model = object->GetBelow<SmallLineController>();
  if (!model) return;
  Object* sheet = model->object->Parent()->Child("SmallWord");
  Box bounds = stored.Bounds();
  float unit = std::min(SmallUnit, SmallWidth / std::max(bounds.width, 1.f));
  LetterStrokes small = stored.Placed(Vec2(sheet->Position()) - Vec2{bounds.Center().x, 0.5f} * unit, unit);
  AddRules(sheet, small, {SmallRuleWidth, 4 * SmallUnit}, "Tracing/Parts/SmallRule");
  for (int i = 0; i < std::ssize(small.strokes); ++i) {
    model->m_Paths.push_back(AddPath(model->object, fmt::format("small{}", i + 1), small.strokes[i]));
    model->m_SmallLines.push_back(Create("Tracing/Parts/SmallLine", model->object)->Get<DrawSmallLine>());
  }
}

// Prepares what shows the child where to begin: in the English sub-app, a finger that follows the first
// stroke; in scenes that teach a letter, a point at the start of each stroke.
void LetterSheet::LeadHelpers(const LetterStrokes& large) {
  if (object->GetBelow<WriteGame::Guide>()) AddPath(strokes, "guide", large.strokes.front());
  auto* teaching = object->GetBelow<TeachingBehaviour>();
  if (!teaching) return;
  Ref<Object> point = teaching->letterPointArmature->object;
  teaching->letterPointArmature->start.Add([point, all = large.strokes](std::string animation) {
    size_t index = std::atoi(animation.c_str()) - 1;
    if (index < all.size()) point->SetPosition(all[index].front());
  });
}

}  // namespace sprout
