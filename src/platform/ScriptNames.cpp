// Makes functions of src/platform available to level scripts. Values from scripts are converted to the types
// that these functions expect.
#include "engine/core/Type.h"
#include "engine/core/Workers.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/TextFormats.h"

namespace sprout {

DESCRIBE_NAMESPACE(ApplicationUtil, Function(IsDeviceForPad), Function(IsIpad), Function(GetScaleFactor),
                   Function(SetGoldNumTemp), Function(GetChineseNum), Function(GetCategory),
                   Function(SetTextColor), Function(EnablePlayBgAudio));

// Lets level scripts call functions as if a pool of threads ran them. In fact, the functions run on the main
// thread at the start of the next frame, because scripts can't run on other threads.
namespace ScriptWorkers {
static void QueueOnMainThread(Action action) {
  if (action) RunOnMain(std::move(action));
}
static void RunAsync(Action action) { QueueOnMainThread(std::move(action)); }
}  // namespace ScriptWorkers
DESCRIBE_NAMESPACE(ScriptWorkers, Alias(Workers), Function(RunAsync), Function(QueueOnMainThread));

namespace ScriptValues {
using namespace DataConverter;
// Converts a date to seconds; the result is empty if the text is no date.
static Value StringToDateTime(std::string text) {
  auto time = DataConverter::StringToDateTime(text);
  return time ? Value(*time) : Value();
}
static int64_t TimeToTimeStamp() { return DataConverter::TimeToTimeStamp(); }
}  // namespace ScriptValues
DESCRIBE_NAMESPACE(ScriptValues, Alias(DataConverter), Function(ToString, std::string(Value)),
                   Function(ToInt, int(Value), int(Value, int)),
                   Function(ToInt64, int64_t(Value), int64_t(Value, int64_t)),
                   Function(ToDouble, double(Value), double(Value, double)),
                   Function(ToFloat, float(Value), float(Value, float)),
                   Function(ToBool, bool(Value), bool(Value, bool)),
                   Function(TimeStampToString, std::string(double, std::string)), Function(TimeToTimeStamp),
                   Function(StringToDateTime), Function(StringToMd5, std::string(std::string)));

}  // namespace sprout
