#include "settings/profile/LearnerAvatar.h"

#include "resources/loading/AsyncImageBehaviour.h"
#include "settings/profile/PendingProfile.h"

namespace sprout {

void ShowAvatar(Image* image, const std::string& avatar, int builtIn) {
  AsyncImageBehaviour::Instance()->SetImage(
      IsAddress(avatar) ? avatar : "", image,
      builtIn == 1 ? "Sprites/Setting/avatar2" : "Sprites/Setting/avatar1");
}

// Shows the learner's avatar in the image of the same object; home screens use it.
struct LearnerAvatar : Component {
  bool isEnglish = false;  // false: the avatar of literacy, which is also that of the app centre
  void Start() override {
    const LoginState& learner = isEnglish ? EnglishMembership : Membership;
    ShowAvatar(object->Get<Image>(), learner.Avatar(), isEnglish ? 0 : learner.NewAvatar());
  }
};

DESCRIBE(LearnerAvatar, Field(isEnglish));

}  // namespace sprout
