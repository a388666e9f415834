#pragma once
// One area of a word card, which a child colours with a square pen. What is not transparent in the object's
// sprite can be painted; the area is done when half of the pixels in its pixel file are.
#include <optional>

#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "engine/draw/InkSurface.h"
#include "writing/painting/JsonDeserialize.h"

namespace sprout {

namespace PaintingLayer {
constexpr int Hidden = 4;  // the camera leaves it out
constexpr int TouchArea = 8, FinalTap = 9, StartTouch = 10;
}  // namespace PaintingLayer

// A pen's colour, in eight bits that are not multiplied by alpha.
struct PenColour {
  uint8_t r = 254, g = 140, b = 35, a = 255;  // orange
  bool operator==(const PenColour&) const = default;
  static PenColour From(Color color);
  Color ToColor() const { return {r / 255.f, g / 255.f, b / 255.f, a / 255.f}; }
  bool IsEraser() const { return *this == PenColour{255, 255, 255, 2}; }
};

class Drawable : public Component {
 public:
  using Brush_Function = std::function<void(Vec2 world)>;

  int Pen_Width = 10;  // pixels to each side of its middle one
  PenColour Pen_Colour;
  bool Reset_Canvas_On_Play = true;
  Action NextStep;  // whenever a check finds it done
  Brush_Function current_brush;

  void PenBrush(Vec2 world_point);  // goes on with the stroke, or begins one
  void BrushTemplate(Vec2 world_position) { PenBrush(world_position); }
  void SetPenBrush();
  Vec2 WorldToPixelCoordinates(Vec2 world_position) const;
  void MarkPixelsToColour(Vec2 center_pixel, int pen_thickness, PenColour color_of_pen);
  void ColourBetween(Vec2 start_point, Vec2 end_point, int width, PenColour color);
  void MarkPixelToChange(int x, int y, PenColour color) { MarkPixelsToColour(Vec2(x, y), 0, color); }
  // Also beside the area, and without counting.
  void ColourPixels(Vec2 center_pixel, int pen_thickness, Color color_of_pen);
  void ExecuteAsync();  // the check
  void ResetCanvas();
  bool ExistOriginalFlie(const std::string& name);  // in the cache; if not, the painting is written there

  float Coloured() const { return max ? float(max - uncoloured) / float(max) : 0; }  // share of the targets
  std::shared_ptr<Picture> Painting() const { return surface ? surface->picture() : nullptr; }

  void Awake() override;
  void Start() override;
  void Update() override;
  void OnDisable() override { EndStroke(); }
  void OnDestroy() override;

 private:
  enum class Target : int8_t { None = 0, Open = 1, Coloured = -1 };
  Result<PixelDatas> ReadPixelFile() const;
  std::vector<Area> SweptRows(Vec2 from, Vec2 to, int reach) const;
  void CountRows(std::span<const Area> rows, bool erases);
  bool EndStroke();  // false when there was none

  std::string folder;
  bool start = false;  // it takes strokes
  std::shared_ptr<Picture> shape;
  std::unique_ptr<InkSurface> surface;
  PenColour strokeColour;
  std::optional<Vec2> previous_drag_position;
  std::vector<Target> targetPixel;
  int max = 0, uncoloured = 0;  // targets
};

}  // namespace sprout
