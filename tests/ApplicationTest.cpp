#include "Application.h"

#include <sys/wait.h>
#include <unistd.h>

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/files/Descriptor.h"
#include "engine/text/Text.h"
#include "tests/Waiting.h"

namespace sprout {

// Damaged scenes and scripts may add a component to an object that lacks what the component needs. The
// component may then throw an exception, but must not crash the application.
TEST(Application, SurvivesEachComponentOnAnEmptyObject) {
  std::string crashed;
  for (const Type* type : Type::All()) {
    if (!type->create || !type->Is("Component")) continue;
    const pid_t process = fork();
    if (!process) {
      std::freopen("/dev/null", "w", stdout);
      std::freopen("/dev/null", "w", stderr);
      alarm(30);
      Object::Create("bare")->Add(type->name);
      Pass(0.2);
      _exit(0);
    }
    int status = 0;
    ASSERT_EQ(waitpid(process, &status, 0), process);
    if (!WIFEXITED(status)) crashed += type->name + " ";
  }
  EXPECT_EQ(crashed, "");
}

TEST(Application, TellsParentsInChineseThatItCannotStartOnAFullDisk) {
  Application::Explain({.visible = false}, CannotWrite("data", ENOSPC));
  EXPECT_EQ(FindObject("txtMessage")->GetBelow<Text>()->text, "存储空间不足，请先释放存储空间！");
}

}  // namespace sprout
