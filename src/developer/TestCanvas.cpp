#include "engine/scene/Scenes.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"

namespace sprout {

// Forgets how far a learner has come in the knowledge courses.
class TestCanvas : public Component {
 public:
  void Init() { object->SetActive(true); }
  void Close() { object->SetActive(false); }
  void Clean() { StartTask(Forget(Preferences::GetInt("user_id", 1))); }

 private:
  static Task Forget(int learner) {
    co_await KnowledgeNetworkService().Get(
        fmt::format("{}v1/progress/clear?user_id={}", KnowledgeAppConst::ApiHost.Text(), learner));
    Scenes::Load("BookList-ver2");
  }
};
DESCRIBE(TestCanvas, Method(Init), Method(Close), Method(Clean));

}  // namespace sprout
