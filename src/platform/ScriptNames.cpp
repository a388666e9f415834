// What level scripts reach of the constants and of loosely typed values.
#include "engine/core/Type.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

template <>
struct Conversion<Setting> {
  static Value To(const Setting& setting) { return setting.Text(); }
};

// All of AppConst, from its table; those of the other applications stay theirs.
struct AppConstNames {};
template <>
struct Description<AppConstNames> {
  static void Fill(Type& type) {
#define SHOWN(field)                                        \
  {                                                         \
    auto place = []() -> auto& { return AppConst::field; }; \
    type.AddGlobal<decltype(place)>(#field);                \
  }
#define SHOW_AppConst(field) SHOWN(field)
#define SHOW_AppConstSpell(field)
#define SHOW_EnglishAppConst(field)
#define SHOW_MathAppConst(field)
#define SHOW_KnowledgeAppConst(field)
#define CONSTANT(table, field, kind, value) SHOW_##table(field)
#define VARIABLE(table, field, kind, value) SHOW_##table(field)
#include "platform/AppConst.inc"
#undef CONSTANT
#undef VARIABLE
  }
};
[[maybe_unused]] static const bool isDescribed = AddType<AppConstNames>("AppConst");

namespace ScriptValues {
using namespace DataConverter;
static Value StringToDateTime(std::string text) {  // none when it is no time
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
