#pragma once
// One area of a word card that the child colours with a square pen. All opaque pixels of the object's sprite
// can be painted. The area is done when half of the pixels that its pixel file lists are coloured.
#include <optional>

#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "engine/draw/InkSurface.h"
#include "writing/painting/JsonDeserialize.h"

namespace sprout {

namespace PaintingLayer {
constexpr int Hidden = 4;  // a layer that the camera doesn't show
constexpr int TouchArea = 8, FinalTap = 9, StartTouch = 10;
}  // namespace PaintingLayer

// The colour of a pen: 8 bits per channel, alpha not premultiplied.
struct PenColour {
  uint8_t r = 254, g = 140, b = 35, a = 255;  // the default colour is orange
  bool operator==(const PenColour&) const = default;
  static PenColour From(Color color);
  Color ToColor() const { return {r / 255.f, g / 255.f, b / 255.f, a / 255.f}; }
  bool IsEraser() const { return *this == PenColour{255, 255, 255, 2}; }
};

class Drawable : public Component {
 public:
  using Brush_Function = std::function<void(Vec2 world)>;

  int Pen_Width = 10;  // the pen's radius: pixels on each side of the middle one
  PenColour Pen_Colour;
  bool Reset_Canvas_On_Play = true;
  Action NextStep;  // called each time a check finds the area done
  Brush_Function current_brush;

  void PenBrush(Vec2 world_point);  // continues the current stroke, or begins one
  void BrushTemplate(Vec2 world_position) { PenBrush(world_position); }
  void SetPenBrush();
  Vec2 WorldToPixelCoordinates(Vec2 world_position) const;
  void MarkPixelsToColour(Vec2 center_pixel, int pen_thickness, PenColour color_of_pen);
  void ColourBetween(Vec2 start_point, Vec2 end_point, int width, PenColour color);
  void MarkPixelToChange(int x, int y, PenColour color) { MarkPixelsToColour(Vec2(x, y), 0, color); }
  // Like MarkPixelsToColour, but also paints outside the area and doesn't count towards completion.
  void ColourPixels(Vec2 center_pixel, int pen_thickness, Color color_of_pen);
  void ExecuteAsync();  // checks whether the area is done
  void ResetCanvas();
  // Returns whether the painting is already in the cache. If not, saves it there.
  bool ExistOriginalFlie(const std::string& name);

  // coloured share of the pixels that count
  float Coloured() const { return max ? float(max - uncoloured) / float(max) : 0; }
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
  bool EndStroke();  // returns false if there was no stroke

  std::string folder;
  bool start = false;  // the area accepts strokes
  std::shared_ptr<Picture> shape;
  std::unique_ptr<InkSurface> surface;
  PenColour strokeColour;
  std::optional<Vec2> previous_drag_position;
  std::vector<Target> targetPixel;
  int max = 0, uncoloured = 0;  // pixels that count: all of them, and those not coloured yet
};

}  // namespace sprout
