#pragma once
// One area of a picture that the child colours with a square pen. All opaque pixels of the object's sprite
// can be painted. A file lists the pixels that count; the area is complete when half of them are coloured.
#include <optional>

#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "engine/draw/InkSurface.h"
#include "writing/painting/JsonDeserialize.h"

namespace sprout {

namespace PaintingLayer {
constexpr int Hidden = 4;  // the layer of objects that the camera doesn't show
constexpr int TouchArea = 8, FinalTap = 9, StartTouch = 10;
}  // namespace PaintingLayer

// The colour of a pen: 8 bits per channel, alpha not premultiplied.
struct PenColour {
  uint8_t r = 254, g = 140, b = 35, a = 255;  // orange, a pen's default colour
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
  Action NextStep;  // called each time that the area is found complete after a stroke
  Brush_Function current_brush;

  void PenBrush(Vec2 world_point);  // continues the stroke to this point, or begins a stroke there
  void BrushTemplate(Vec2 world_position) { PenBrush(world_position); }
  void SetPenBrush();
  Vec2 WorldToPixelCoordinates(Vec2 world_position) const;
  void MarkPixelsToColour(Vec2 center_pixel, int pen_thickness, PenColour color_of_pen);
  void ColourBetween(Vec2 start_point, Vec2 end_point, int width, PenColour color);
  void MarkPixelToChange(int x, int y, PenColour color) { MarkPixelsToColour(Vec2(x, y), 0, color); }
  // Like MarkPixelsToColour, but also paints pixels outside the area, and doesn't count them towards
  // completion.
  void ColourPixels(Vec2 center_pixel, int pen_thickness, Color color_of_pen);
  void ExecuteAsync();  // checks whether the area is complete, and then calls `NextStep`
  void ResetCanvas();
  // Returns whether the painting was already saved under this name. If not, saves it.
  bool ExistOriginalFlie(const std::string& name);

  // How much of the area the child has coloured, from 0 to 1.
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
  bool EndStroke();  // ends the current stroke; returns false if there was none

  std::string folder;
  bool start = false;  // whether the child can paint on the area now
  std::shared_ptr<Picture> shape;
  std::unique_ptr<InkSurface> surface;
  PenColour strokeColour;
  std::optional<Vec2> previous_drag_position;
  std::vector<Target> targetPixel;
  // Number of pixels that the child has to colour, and how many of them are still missing.
  int max = 0, uncoloured = 0;
};

}  // namespace sprout
