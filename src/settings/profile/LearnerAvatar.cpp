#include "settings/profile/LearnerAvatar.h"

#include "resources/loading/AsyncImageBehaviour.h"
#include "settings/profile/PendingProfile.h"

namespace sprout {

void ShowAvatar(Image* image, const std::string& avatar, int builtIn) {
  AsyncImageBehaviour::Instance()->SetImage(
      IsAddress(avatar) ? avatar : "", image,
      builtIn == 1 ? "Sprites/Setting/avatar2" : "Sprites/Setting/avatar1");
}

// Shows the learner's profile picture on home screens. The component belongs on the object with the Image.
struct LearnerAvatar : Component {
  // Whether to show the picture of the account in the English sub-app. Otherwise it is that in the literacy
  // sub-app, which the app centre uses, too.
  bool isEnglish = false;
  void Start() override {
    const LoginState& learner = isEnglish ? EnglishMembership : Membership;
    ShowAvatar(object->Get<Image>(), learner.Avatar(), isEnglish ? 0 : learner.NewAvatar());
  }
};

DESCRIBE(LearnerAvatar, Field(isEnglish));

}  // namespace sprout
