#include "engine/core/Type.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "writing/painter/InkPainter.h"

namespace sprout {

// The settings of a pen. They are chosen with the button on the same object.
class PenSetting : public Component {
 public:
  bool isColorful = false;
  // True if the pen paints with a picture in its original colours.
  bool isRawImg = false;
};
DESCRIBE(PenSetting, Field(isColorful), Field(isRawImg));

// A page on which developers can try the pens for painting, with their shapes, colours, sizes, transparency
// and spacing, and the eraser.
class PaintCanvas2Controller : public Component {
 public:
  void FixedUpdate() override {
    auto pens = leftBar->Active(), colors = rightBar->Active();
    painterCanvas->brushScale = penScaleBar->value;
    painterCanvas->drawLerpDamp = penLerp->value;
    painterCanvas->SetErase(isEarseBar->on);
    painterCanvas->paintType = isColorfulBar->on ? PaintType::DrawColorfulLine : PaintType::DrawLine;
    if (pens.empty()) return;
    painterCanvas->pen = PictureOf(*pens.front())->picture;
    if (isColorfulBar->on) return;
    auto* setting = pens.front()->object->Get<PenSetting>();
    if (setting && setting->isRawImg) painterCanvas->penColor = {1, 1, 1, 1};
    else if (!colors.empty()) painterCanvas->penColor = PictureOf(*colors.front())->color;
    painterCanvas->penColor.a = penAlphaBar->value;
  }
  void Update() override {
    if (Pointer::WentDown() && Pointer::IsPressed(*painterCanvas->object)) {
      isMouseDown = true;
      painterCanvas->ClickDraw(Pointer::Position());
    }
    if (!isMouseDown) return;
    if (Pointer::IsDown()) return painterCanvas->Drawing(Pointer::Position());
    painterCanvas->EndDraw();
    isMouseDown = false;
  }
  void OnClickClearCanvas() { painterCanvas->ClearCanvas(); }

 private:
  DESCRIBED;
  static Image* PictureOf(const Toggle& toggle) { return toggle.object->GetBelow<Image>(true); }

  Ref<ToggleGroup> leftBar, rightBar;  // the buttons for pens on the left, and those for colours on the right
  Ref<Slider> penScaleBar, penAlphaBar, penLerp;
  Ref<Toggle> isEarseBar, isColorfulBar;
  Ref<InkPainter> painterCanvas;
  bool isMouseDown = false;
};
DESCRIBE(PaintCanvas2Controller, Alias(GameViewController), Field(leftBar), Field(rightBar),
         Field(penScaleBar), Field(penAlphaBar), Field(penLerp), Field(isEarseBar), Field(isColorfulBar),
         Field(painterCanvas), Method(OnClickClearCanvas));

// Draws a finished stroke onto a picture, all at once, so that the pen's transparency is the same everywhere
// in the stroke.
class PainterCanva2Controller2 : public Component {
 public:
  void Start() override {
    painterCanvas->object->SetActive(true);
    painterCanvas->Init();
    laid = std::make_unique<InkSurface>(painterCanvas->renderTexWidth, painterCanvas->renderTexHeight);
    if (Picture* shown = rawImg->picture.get().get()) laid->Copy(*shown);
    painterCanvas->mask = rawImg->picture.get();
    rawImg->picture = laid->picture();
  }
  void Update() override {
    if (Pointer::WentDown()) isMouseDown = Pointer::IsPressed(*painterCanvas->object);
    if (!isMouseDown) return;
    if (Pointer::IsDown()) {
      painterCanvas->penColor = penColor.WithAlpha(1);
      painterCanvas->object->groupAlpha = penAlpha;
      return painterCanvas->Drawing(Pointer::Position());
    }
    isMouseDown = false;
    laid->Add(*painterCanvas->renderTexture->picture(), penAlpha);
    painterCanvas->EndDraw();
    painterCanvas->ClearCanvas();
  }

 private:
  DESCRIBED;
  Ref<Image> rawImg;
  Ref<InkPainter> painterCanvas;
  float penAlpha = 1;
  Color penColor{1, 1, 1, 1};
  std::unique_ptr<InkSurface> laid;
  bool isMouseDown = false;
};
DESCRIBE(PainterCanva2Controller2, Field(rawImg), Field(painterCanvas), Field(penAlpha), Field(penColor));

}  // namespace sprout
