#pragma once
// The home screen of the mathematics sub-app, set in space: the background behind the row of level cards, the
// learner's name and picture, and buttons to other screens.
#include "engine/core/Bus.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

class MathMainUi : public Component {
 public:
  void OnUiClick(std::string tag);
  void ClickBinding();
  void MathMainBack();
  void OnValueChange(Vec2 pos);
  void CloseGuideVideo();

  void Awake() override;
  void OnEnable() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  void OnOpenShowCanvas();
  void ShowGuideMaskClick();
  void ShowClassification();
  void ShowHeader();
  void SendCoins();
  void showProps();
  void DestroyProps();
  void AddMeteor();

  Ref<Object> CommonStartViedo;
  Ref<Object> CanvasLevel, CanvasBack;
  Ref<AudioSource> audioSourceBg;
  Ref<ScrollView> scrollRectBackground, scrollRectLevel, scrollRectClound, scrollRectPlanet;
  Ref<Object> rocket;
  Ref<Object> meteorBgContent;
  float timesMeteor = 0;
  Ref<Object> objProps;
  int DestroyPropsNum = 0;
  Ref<Text> textGold;
  Ref<Object> head;
  Ref<Object> btnClassification, imgBinding, btnActivity, btnActivityAnim;
  Subscription propsGo;
};

}  // namespace sprout
