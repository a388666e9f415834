/*
 * Builds the parts of a writing exercise from a stroke file. `Awake` reads the file, draws the
 * whole character, creates the caches and the painter, and then calls `AddStroke` for each stroke
 * in turn. `AddStroke` appends the stroke's area, picture and voice to these caches, so they must
 * exist first, and their entries with the same index belong to the same stroke. FingerGesture and
 * WriteController get their entries too if the scene has them.
 */
#include "writing/characters/CharacterSheet.h"

#include "engine/core/Json.h"
#include "engine/draw/SpriteView.h"
#include "engine/files/Bundles.h"
#include "ui/animation/TweenPath.h"
#include "writing/characters/FingerGesture.h"
#include "writing/characters/SceneCaches.h"
#include "writing/characters/StrokePicture.h"
#include "writing/characters/WriteController.h"
#include "writing/painter/InkPainter.h"

namespace sprout {

DESCRIBE(SheetStroke, Field(name), Field(voice), Field(nodes), Field(area));
DESCRIBE(SheetData, Field(character), Field(size), Field(strokes));
DESCRIBE(CharacterSheet, Order(-100), Field(character), Field(only), Field(pale), Field(under), Field(ink),
         Field(margin));

namespace {
constexpr Color Pale{0.914f, 0.894f, 0.855f, 1};
// Speed of the animated finger that demonstrates a stroke, in world units a second.
constexpr float GuideSpeed = 2.5f;

// A touch area that is wider than the stroke's outline, because a finger is wider than the stroke.
class WideArea final : public HitPolygon {
 public:
  float margin = 0;
  Outline WorldOutline() const override {
    Outline outline = HitPolygon::WorldOutline();
    outline.radius = margin;
    return outline;
  }
};

// Returns check points that fill a stroke's outline, `step` pixels apart. They measure how much of the stroke
// the child has covered.
std::shared_ptr<PainterCheckData> PointsOn(const std::vector<Vec2>& outline, float step) {
  auto data = std::make_shared<PainterCheckData>();
  data->gridSize = {step, step};
  // Starts the box at the first point, so the outline must not be empty; `AddStroke` checks this.
  Box bounds{outline.front().x, outline.front().y};
  for (Vec2 point : outline) bounds = bounds.Including({point.x, point.y});
  // Steps through the box from its lowest corner: a box 40 pixels wide with a step of 12 is tested
  // at 0, 12, 24 and 36.
  for (float y = bounds.y; y <= bounds.Top(); y += step)
    for (float x = bounds.x; x <= bounds.Right(); x += step)
      if (Shapes::IsInside({x, y}, outline)) data->checkPoints.push_back(Vec2{x, y} / PixelsPerUnit);
  return data;
}
}  // namespace

void CharacterSheet::Awake() {
  SheetData data;
  auto text = Load<TextFile>("Write/" + character);
  auto json = text ? ParseJson(text->text) : Result<Value>(Value());
  if (!json || !Conversion<SheetData>::From(*json, data, nullptr))
    return LogError("the strokes of {} cannot be read", character);
  std::vector<std::vector<Vec2>> outlines;
  // Collected before `only` cuts the list, so the pictures show the whole character even if a
  // single stroke is practised.
  for (auto& stroke : data.strokes) outlines.push_back(stroke.area);
  auto whole = StrokePicture(outlines, data.size, Pale);
  if (pale) pale->GetOrAdd<SpriteView>()->picture = Asset<Picture>(whole);
  if (under) under->GetOrAdd<SpriteView>()->picture = Asset<Picture>(StrokePicture(outlines, data.size, ink));
  // A number beyond the list keeps all strokes. A chosen stroke becomes the list's only entry, so
  // with `only` = 3 its objects are named "stroke1" and "path1".
  if (only > 0 && only <= std::ssize(data.strokes))
    data.strokes = {SheetStroke(data.strokes[size_t(only - 1)])};
  object->GetOrAdd<TextureCache>();
  object->GetOrAdd<AudioCache>();
  object->GetOrAdd<AreaCache>();
  auto* painter = object->GetOrAdd<InkPainter>();
  painter->paintType = PaintType::ScribbleOverlay;
  if (under) painter->sourceTex = whole;
  painter->renderTexWidth = painter->renderTexHeight = data.size;
  {
    // Keeps both objects inactive until the stage with its CheckDataCache hangs below DBAccess.
    Building together;
    Object* stages = Object::Create("DBAccess", object);
    stages->Add<DBAccess>();
    Object::Create("stage", stages)->Add<CheckDataCache>();
  }
  for (size_t i = 0; i < data.strokes.size(); ++i) AddStroke(data.strokes[i], int(i) + 1, data.size);
}

void CharacterSheet::AddStroke(const SheetStroke& stroke, int number, int size) {
  Object* place = Object::Create("stroke" + std::to_string(number), object);
  auto* area = place->Add<WideArea>();
  area->margin = margin;
  std::vector<Vec2> outline;
  for (Vec2 point : stroke.area) outline.push_back(point / PixelsPerUnit);
  area->points = outline;
  area->trigger = true;
  area->SetEnabled(false);
  object->Get<AreaCache>()->polygonCollider2Ds.push_back(area);

  // Keeps the new TweenPath inactive until its name is set, because it reads the name when it wakes.
  Building together;
  Object* way = Object::Create("path" + std::to_string(number), object);
  auto* path = way->Add<TweenPath>();
  path->pathName = std::to_string(number);
  path->nodes.clear();
  // Converted to world space here, so the paper must already be in its place; the area's points
  // above stay relative to their object.
  for (Vec2 node : stroke.nodes) path->nodes.push_back(object->ToWorld(node / PixelsPerUnit));
  path->nodeCount = int(path->nodes.size());

  object->Get<TextureCache>()->sprites.push_back(StrokePicture({&stroke.area, 1}, size, ink));
  object->Get<AudioCache>()->audioClips.push_back(Load<Clip>("Audios/" + stroke.voice));
  auto* stages = object->GetBelow<CheckDataCache>(true);
  float pen = object->Get<InkPainter>()->PenSize().x;
  // The points lie a quarter of the pen's width apart, but at least 4 and at most 12 pixels: a pen
  // of 30 gives 7.5, a pen of 100 gives 12.
  if (!stroke.area.empty()) stages->datas.push_back(PointsOn(stroke.area, std::clamp(pen / 4, 4.0f, 12.0f)));
  // The shared name links the gesture's entry to the TweenPath above.
  if (auto* gesture = FindFirst<FingerGesture>()) gesture->paths.push_back({GuideSpeed, path->pathName});
  // Horizontal covers the level stroke 横 and the rising stroke 提.
  if (auto* controller = FindFirst<WriteController>())
    controller->stepTypes.push_back(stroke.name == "横" || stroke.name == "提" ? EnumStepType::Horizontal
                                                                               : EnumStepType::Default);
}

}  // namespace sprout
