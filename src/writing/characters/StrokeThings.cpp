#include "writing/characters/StrokeThings.h"

#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "ui/animation/TweenPath.h"
#include "writing/characters/GoodsSelection.h"
#include "writing/characters/ItemReplace.h"
#include "writing/characters/Items.h"
#include "writing/characters/LineStep.h"
#include "writing/characters/PaintController.h"
#include "writing/characters/WriteController.h"

namespace sprout {

// ItemSheet and PieceSheet wake after the CharacterSheet, which loads the strokes, and before the games that
// use the collectable pictures.
DESCRIBE(ItemSheet, Order(-90), Field(pictures));
DESCRIBE(PieceSheet, Order(-90), Field(pictures), Field(seed), Field(blank), Field(lineStep));

namespace {

constexpr int MostOnAStroke = 4;
constexpr float ThingDistance = 0.9f;

// Returns evenly spaced places along the stroke; the last one is at the stroke's end.
std::vector<Vec2> PlacesOn(const std::vector<Vec2>& stroke) {
  int count = std::clamp(int(PathLength(stroke) / ThingDistance), 1, MostOnAStroke);
  std::vector<Vec2> places;
  for (int i = 1; i <= count; ++i) places.push_back(PointOnPath(stroke, float(i) / float(count)));
  return places;
}

std::vector<std::vector<Vec2>> AllStrokes() {
  std::vector<std::vector<Vec2>> strokes;
  while (TweenPath* path = FindPath(std::to_string(strokes.size() + 1)))
    strokes.push_back(path->WorldPoints());
  return strokes;
}

}  // namespace

void ItemSheet::Awake() {
  int mark = 0;
  for (auto& stroke : AllStrokes()) {
    Object* group = Object::Create(fmt::format("group{}", ++mark), object);
    for (Vec2 place : PlacesOn(stroke)) {
      Object* thing = Object::Create("item", group);
      thing->SetPosition(place);
      thing->SetLocalScale(Item::RestScale);
      auto* view = thing->Add<SpriteView>();
      view->picture = pictures.at(size_t(mark) % pictures.size());
      view->order = 4;
      thing->Add<HitBox>()->size = Vec2{1.6f, 1.6f};
      auto* item = thing->Add<Item>();
      item->controller = FindFirst<PaintController>();
      Ref(object->Get<ItemManager>())->items.push_back({item, mark});
    }
  }
}

void PieceSheet::Awake() {
  std::vector<std::vector<std::string>> parts;
  for (auto& stroke : AllStrokes()) parts.push_back(AddParts(stroke, int(parts.size()) + 1));
  for (auto& picture : pictures) {
    auto* round = object->Add<ItemReplace>();
    round->cookie = blank;
    round->lineStep = lineStep;
    for (auto& names : parts) {
      NameData& step = round->names.emplace_back();
      for (auto& name : names) step.contents.push_back({name, picture});
    }
    Ref(object->Get<ItemReplaceManager>())->itemReplaces.push_back(round);
  }
  for (int i = 1; i <= MostOnAStroke; ++i) {
    // Keeps the new TweenPath inactive until its name is set, because it reads the name when it wakes.
    Building together;
    auto* flight = object->Add<TweenPath>();
    flight->pathName = fmt::format("line_{}", i);
    flight->nodeCount = 3;
    flight->nodes.resize(3);
  }
}

std::vector<std::string> PieceSheet::AddParts(const std::vector<Vec2>& stroke, int number) const {
  constexpr float Half = 0.08f;
  std::vector<std::string> names;
  for (Vec2 place : PlacesOn(stroke)) {
    names.push_back(fmt::format("part{}_{}", number, names.size() + 1));
    Object* part = Object::Create(names.back(), lineStep->dragonBonesArmature->object);
    part->SetPosition(place);
    auto* mesh = part->Add<MeshView>();
    mesh->picture = seed;
    mesh->order = -4;
    mesh->SetMesh({{{-Half, -Half}, {0, 0}, {}},
                   {{Half, -Half}, {1, 0}, {}},
                   {{Half, Half}, {1, 1}, {}},
                   {{-Half, Half}, {0, 1}, {}}},
                  {0, 1, 2, 0, 2, 3});
  }
  return names;
}

void PieceSheet::Start() {
  Ref(FindFirst<WriteController>())->strokeWritten.Add([self = Ref(this)](int number) {
    self->OnStrokeWritten(number);
  });
  lineStep->PlayStepAnimation("1", {});
}

// Lets the collectable pictures fly off that the pen hasn't touched, because the game has written the rest of
// the stroke by itself.
void PieceSheet::OnStrokeWritten(int number) {
  auto& rounds = *object->Get<ItemReplaceManager>();
  ItemReplace::Disposed(rounds.Current()->lost_pool);
  rounds.Current()->NextItem();
  if (number == 0) {
    rounds.Next();
    FindFirst<GoodsSelection>()->SelectCurrent(rounds.CurrentIndex);
  }
  lineStep->PlayStepAnimation("1", {});
}

}  // namespace sprout
