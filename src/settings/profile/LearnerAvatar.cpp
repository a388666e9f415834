#include "settings/profile/LearnerAvatar.h"

#include "resources/loading/AsyncImageBehaviour.h"
#include "settings/profile/PendingProfile.h"

namespace sprout {

void ShowAvatar(Image* image, const std::string& avatar, int builtIn) {
  AsyncImageBehaviour::Instance()->SetImage(
      IsAddress(avatar) ? avatar : "", image,
      builtIn == 1 ? "Sprites/Setting/avatar2" : "Sprites/Setting/avatar1");
}

// Shows it on the image of its object, for the homes.
struct LearnerAvatar : Component {
  bool isEnglish = false;  // else literacy's, which also stands for the app centre
  void Start() override {
    const LoginState& learner = isEnglish ? EnglishMembership : Membership;
    ShowAvatar(object->Get<Image>(), learner.Avatar(), isEnglish ? 0 : learner.NewAvatar());
  }
};

DESCRIBE(LearnerAvatar, Field(isEnglish));

}  // namespace sprout
