/*
 * Clears a learner's progress in the knowledge courses, and declares nested types that carry
 * example data. Clean switches the app type, reads the learner's id and starts a coroutine, which
 * sends the request and then loads the book list. The nested types build on one another, from
 * single numbers up to a character and an object description. Each has its own DESCRIBE below, and
 * the component holds one character, one status and one description as fields. Clean uses none of
 * them.
 */
#include "accounts/Membership.h"
#include "engine/scene/Scenes.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "platform/PreferenceKey.h"
#include "ui/SwitchTo.h"

namespace sprout {

constexpr PreferenceKey<int> KnowledgeUserIdKey{{"user_id"}};

// Deletes the progress of a learner in the knowledge courses.
class TestCanvas : public Component {
 public:
  void Init() { object->SetActive(true); }
  void Close() { object->SetActive(false); }
  void Clean() {
    // The server lets learners delete only their own progress, and only with a login to the knowledge
    // courses.
    SwitchTo(AppType::Knowledge);
    // The id is read after the switch and passed by value. Forget is static, so the coroutine
    // doesn't touch this component while it waits.
    StartTask(Forget(KnowledgeUserIdKey.Get(KnowledgeMembership.UserId())));
  }

  // Example types. They show which kinds of fields a scene file can contain.
  struct STATUS {
    float HP = 0, ATK = 0, DEF = 0;
  };
  struct ACTION_TYPE {
    std::string ATTACK_1, ATTACK_2, MOVE_1, MOVE_2, SKILL_1, SKILL_2, ULTIMATE_SKILL;
  };
  struct CharacterInformation {
    STATUS NORMAL_STATUS, GROW_STATUS;
    ACTION_TYPE actions;
    // Base value times growth times level, so the result is proportional to the level: a base of
    // 100 with a growth of 1.5 gives 300 at level 2, and 0 at level 0. Attack and defence work the
    // same way.
    float GET_HP(int level) const { return NORMAL_STATUS.HP * GROW_STATUS.HP * level; }
    float GET_ATK(int level) const { return NORMAL_STATUS.ATK * GROW_STATUS.ATK * level; }
    float GET_DEF(int level) const { return NORMAL_STATUS.DEF * GROW_STATUS.DEF * level; }
  };
  struct JSON_Vector3 {
    float x = 0, y = 0, z = 0;
    // Lets ApplyTo pass these values straight to the setters that take a Vec3.
    operator Vec3() const { return {x, y, z}; }
  };
  struct JSON_Component_Name {
    std::string name;
  };
  struct JSON_Component_Transform {
    JSON_Vector3 position, rotation, scale;
  };
  struct ObjectDescription {
    std::string name;
    JSON_Component_Transform transform;
    std::vector<JSON_Component_Name> component_name;
    void ApplyTo(Object& target) const {
      target.SetLocalPosition(transform.position);
      // Objects are turned by a single angle here, so x and y of the rotation have no effect: {0,
      // 0, 90} passes 90.
      target.SetLocalRotation(transform.rotation.z);
      target.SetLocalScale(transform.scale);
    }
  };
  CharacterInformation character;
  STATUS status;
  ObjectDescription info;

 private:
  static Task Forget(int learner) {
    co_await NetworkService().Get(
        fmt::format("{}v1/progress/clear?user_id={}", KnowledgeAppConst::ApiHost.Text(), learner));
    // Runs after the wait, so the book list opens when the request has come back.
    Scenes::Load("BookList-ver2");
  }
};
DESCRIBE(TestCanvas::STATUS, Field(HP), Field(ATK), Field(DEF));
DESCRIBE(TestCanvas::ACTION_TYPE, Field(ATTACK_1), Field(ATTACK_2), Field(MOVE_1), Field(MOVE_2),
         Field(SKILL_1), Field(SKILL_2), Field(ULTIMATE_SKILL));
DESCRIBE(TestCanvas::CharacterInformation, Field(NORMAL_STATUS), Field(GROW_STATUS),
         Field(actions, ACTION_TYPE));
DESCRIBE(TestCanvas::JSON_Vector3, Field(x), Field(y), Field(z));
DESCRIBE(TestCanvas::JSON_Component_Name, Field(name));
DESCRIBE(TestCanvas::JSON_Component_Transform, Field(position), Field(rotation), Field(scale));
DESCRIBE(TestCanvas::ObjectDescription, Field(name), Field(transform), Field(component_name));
DESCRIBE(TestCanvas, Field(character), Field(status), Field(info), Method(Init), Method(Close),
         Method(Clean));

}  // namespace sprout
