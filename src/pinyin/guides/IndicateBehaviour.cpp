#include "platform/PreferenceKeys.h"

namespace sprout {

// Swings the home's button of an activity that the last lesson has opened: one each time, the others wait.
class IndicateBehaviour : public Component {
 public:
  void Start() override {
    using namespace AppConstSpell;
    const std::pair<PreferenceKey<int>, const char*> activities[] = {
        {UserDefault_IndicateRead, "PanelBottomButton/btnRead"},
        {UserDefault_IndicateSpell, "PanelBottomButton/btnSpell"},
        {UserDefault_IndicateExam, "PanelBottomButton/btnExam"}};
    for (auto& [isDue, button] : activities) {
      if (isDue.Get() != 1) continue;
      isDue.Set(0);
      transFormAnim = object->Child(button);
      return;
    }
  }

  void Update() override {
    if (!transFormAnim) return;
    if (std::abs(rotationZ) > Widest) addValue = rotationZ < 0;
    rotationZ += (addValue ? Speed : -Speed) * Time::Delta();
    transFormAnim->SetLocalRotation(rotationZ);
  }

 private:
  static constexpr float Widest = 20, Speed = 80;  // degrees, and degrees a second
  Ref<Object> transFormAnim;
  float rotationZ = 0;
  bool addValue = true;
};

DESCRIBE(IndicateBehaviour);

}  // namespace sprout
