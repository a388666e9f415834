// The scene "ScribbleScene", in which developers can try two ways to uncover a picture: by rubbing away what
// covers it, and by scribbling.
#include "engine/core/Type.h"
#include "engine/text/Text.h"
#include "engine/ui/Pointer.h"
#include "writing/painter/RenderTexturePainter.h"

namespace sprout {

// The finger rubs away the layer that covers a picture. A bar shows how much of it is gone.
class EarseController : public Component {
 public:
  Ref<Object> proBar;
  Ref<Text> proTex;

  void Start() override {
    _painter = object->Get<RenderTexturePainter>();
    _completeChecker = object->Get<PaintCompleteChecker>();
    if (!_completeChecker->checkData && _painter->sourceTex)
      _completeChecker->checkData = std::make_shared<ScribbleCheckData>(
          ScribbleCheckData::FromPicture(*_painter->sourceTex, _painter->PenSize() / 4));
    _completeChecker->Reset();
  }
  void Update() override {
    if (Pointer::IsDown() && !Pointer::IsOverUi()) {
      _painter->Drawing(Pointer::Position(), nullptr, true);
      _completeChecker->Drawing(Pointer::Position());
      ShowProgress();
    } else if (Pointer::WentUp()) {
      _painter->EndDraw();
      _completeChecker->EndDraw();
    }
  }
  void OnClickReset() {
    _painter->SetErase(false);
    _painter->ShowScribbleComplete();
    _completeChecker->Reset();
    _painter->SetErase(true);
    ShowProgress();
  }

 private:
  void ShowProgress() {
    proBar->SetWidth(_completeChecker->Progress() * 300);
    proTex->text = fmt::format("Progress:{:.7g}%", _completeChecker->Progress() * 100);
  }

  Ref<RenderTexturePainter> _painter;
  Ref<PaintCompleteChecker> _completeChecker;
};
DESCRIBE(EarseController, Field(proBar), Field(proTex), Method(OnClickReset));

// Uncovers a picture by scribbling, with two canvases. Each new piece of a stroke is drawn on the second
// canvas, and then replaces what the first one shows at this place.
class ScribbleImageController : public Component {
 public:
  Ref<RenderTexturePainter> tempPainter;

  void Start() override {
    _painterCanvas = object->Get<RenderTexturePainter>();
    _painterCanvas->kind = RenderTexturePainter::PaintType::None;
    tempPainter->kind = RenderTexturePainter::PaintType::Scribble;
    // Below a new piece of a stroke, a little less than its width is erased. Otherwise a gap would be visible
    // at its edge.
    _painterCanvas->brushScale = tempPainter->brushScale * 0.92f;
  }
  void Update() override {
    if (Pointer::WentDown()) {
      tempPainter->sourceTex = _painterCanvas->sourceTex;
    } else if (Pointer::IsDown()) {
      _painterCanvas->SetErase(true);
      tempPainter->Drawing(Pointer::Position());
      _painterCanvas->Drawing(Pointer::Position());
      _painterCanvas->SetErase(false);
      _painterCanvas->renderTexture->Add(*tempPainter->renderTexture->picture());
      tempPainter->ClearCanvas();
    } else if (Pointer::WentUp()) {
      tempPainter->EndDraw();
      _painterCanvas->EndDraw();
    }
  }
  void ChangeScribbleTexture(Asset<Picture> texture) { _painterCanvas->sourceTex = std::move(texture); }

 private:
  Ref<RenderTexturePainter> _painterCanvas;
};
DESCRIBE(ScribbleImageController, Field(tempPainter), Method(ChangeScribbleTexture));

// Uncovers a picture by scribbling, with a single canvas on which the strokes are drawn directly.
class ScribbleImage2Controller : public Component {
 public:
  Ref<InkPainter> painter;

  void Update() override {
    if (Pointer::WentDown()) _mouseIsDown = true;
    if (Pointer::IsDown() && _mouseIsDown) painter->Drawing(Pointer::Position());
    if (!Pointer::WentUp()) return;
    _mouseIsDown = false;
    painter->EndDraw();
  }
  void ChangeScribbleTexture(Asset<Picture> texture) { painter->sourceTex = std::move(texture); }

 private:
  bool _mouseIsDown = false;
};
DESCRIBE(ScribbleImage2Controller, Field(painter), Method(ChangeScribbleTexture));

}  // namespace sprout
