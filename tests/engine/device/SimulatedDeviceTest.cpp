/*
 * Loads a simulated device from a settings file and checks its answers, the messages that it sends
 * to objects and its record of calls. A plain answer is returned by Call itself, whereas a list of
 * messages is delivered in the next frame to the named objects and methods.
 */
#include "engine/device/SimulatedDevice.h"

#include "engine/core/Frame.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "tests/TestFolder.h"

namespace sprout {

class Answered : public Component {
 public:
  void OnLogin(std::string text) { heard += text; }
  std::string heard;
};
// The answer in the file names OnLogin by text, so the method has to be described.
DESCRIBE(Answered, Method(OnLogin));

TEST(SimulatedDevice, AnswersAsItsFileSaysAndRecordsEveryCall) {
  TestFolder folder;
  folder.Put("data/device.json", R"({
    "network": "mobile",  // a phone without Wi-Fi
    "answers": {
      "getMachineId": "m1",
      "login": [{"object": "Shell", "method": "OnLogin", "text": {"code": 0}},
                {"object": "Nobody", "method": "OnLogin", "text": "lost"}]
    }})");
  SimulatedDevice device;
  ASSERT_TRUE(device.Load(folder / "data/device.json"));
  EXPECT_EQ(device.Network(), Reachability::Mobile);
  // The file has no answer for this call, so the value comes from the device itself.
  EXPECT_EQ(device.Call("GetUmConfigTag"), Value("ZefChinese"));
  EXPECT_EQ(device.Call("getMachineId"), Value("m1"));

  auto* shell = Object::Create("Shell")->Add<Answered>();
  EXPECT_EQ(device.Call("login", std::vector<Value>{"phone"}), Value());
  EXPECT_EQ(shell->heard, "");  // the device answers only after the call has returned
  RunFrame(0.01);
  // A text given as a JSON object arrives in its written form. The message for "Nobody" does no
  // harm.
  EXPECT_EQ(shell->heard, R"({"code":0})");
  World::Clear();

  // The device has no answer for this call.
  EXPECT_EQ(device.Call("share", std::vector<Value>{"a", 1}), Value());
  ASSERT_EQ(device.calls.size(), 4u);
  // Calls without an answer are recorded too; this is the fourth, after the three above.
  EXPECT_EQ(device.calls[3].method, "share");
  EXPECT_EQ(device.calls[3].arguments, (std::vector<Value>{"a", 1}));
}

TEST(SimulatedDevice, RefusesAFileWithWrongSettings) {
  TestFolder folder;
  SimulatedDevice device;
  for (std::string text :
       {"{", "[]", R"({"package":1})", R"({"package":"p","network":"fast"})", R"({"pakage":"p"})"}) {
    folder.Put("data/device.json", text);
    EXPECT_FALSE(device.Load(folder / "data/device.json")) << text;
  }
  auto missing = device.Load(folder / "data/none.json");
  ASSERT_FALSE(missing);
  EXPECT_EQ(missing.error().detail, folder / "data/none.json: No such file or directory");
  // The package "p" stood in a file refused for its network, so nothing of a refused file may be
  // kept.
  EXPECT_EQ(device.Package(), "com.wuj.app.chinese");
}

}  // namespace sprout
