#include "platform/PreferenceKeys.h"

namespace sprout {

// Swings a button on the pinyin home screen to show that the last lesson has unlocked its activity. If the
// lesson has unlocked several, each visit to the home screen swings one of their buttons.
class IndicateBehaviour : public Component {
 public:
  void Start() override {
    using namespace AppConstSpell;
    if (UserDefault_IndicateRead.Get() == 1) ShowReadIndicate();
    else if (UserDefault_IndicateSpell.Get() == 1) ShowSpellIndicate();
    else if (UserDefault_IndicateExam.Get() == 1) ShowExamIndicate();
  }

  void ShowReadIndicate() { Swing(AppConstSpell::UserDefault_IndicateRead, "PanelBottomButton/btnRead"); }
  void ShowSpellIndicate() { Swing(AppConstSpell::UserDefault_IndicateSpell, "PanelBottomButton/btnSpell"); }
  void ShowExamIndicate() { Swing(AppConstSpell::UserDefault_IndicateExam, "PanelBottomButton/btnExam"); }

  void Update() override {
    if (!transFormAnim) return;
    if (std::abs(rotationZ) > Widest) addValue = rotationZ < 0;
    rotationZ += (addValue ? Speed : -Speed) * Time::Delta();
    transFormAnim->SetLocalRotation(rotationZ);
  }

 private:
  void Swing(PreferenceKey<int> isDue, std::string_view button) {
    isDue.Set(0);
    transFormAnim = object->Child(button);
  }

  // `Widest` is the widest angle of the swing in degrees, `Speed` its speed in degrees per second.
  static constexpr float Widest = 20, Speed = 80;
  Ref<Object> transFormAnim;
  float rotationZ = 0;
  bool addValue = true;
};

DESCRIBE(IndicateBehaviour, Method(ShowReadIndicate), Method(ShowSpellIndicate), Method(ShowExamIndicate));

}  // namespace sprout
