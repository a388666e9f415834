#pragma once
// The functions of net/Reply.h for callers that have two separate values instead of an ApiReply: whether the
// request has succeeded, and the text of the reply.
#include "net/Reply.h"

namespace sprout {

// The interface of types that read their fields from a server's reply themselves.
struct IApiModel {
  virtual ~IApiModel() = default;
  virtual void JsonMap(const Value& data) = 0;
};

struct JsonDataHelper {
  static auto ApiAction(bool isOk, std::string text) { return sprout::ApiAction({isOk, text}); }
  static auto GetStringValue(bool isOk, std::string text) { return sprout::GetStringValue({isOk, text}); }
  static auto GetBoolValue(bool isOk, std::string text) { return sprout::GetBoolValue({isOk, text}); }
  static auto GetIntValue(bool isOk, std::string text) { return sprout::GetIntValue({isOk, text}); }
  static auto GetInt64Value(bool isOk, std::string text) { return sprout::GetInt64Value({isOk, text}); }
  static auto GetFloatValue(bool isOk, std::string text) { return sprout::GetFloatValue({isOk, text}); }
  static auto GetDoubleValue(bool isOk, std::string text) { return sprout::GetDoubleValue({isOk, text}); }
  template <class T>
  static ApiModelInfo<T> GetModel(bool isOk, std::string text) {
    return sprout::GetModel<T>({isOk, text});
  }
  template <class T>
  static ApiModelListInfo<T> GetModelList(bool isOk, std::string text) {
    return sprout::GetModelList<T>({isOk, text});
  }
};

namespace JsonDataConverter {
inline bool ToBool2(const Value& json, bool otherwise = false) { return ToBool(json, otherwise); }
}  // namespace JsonDataConverter

namespace JsonHelper {
template <class T>
Result<std::vector<T>> getArrayForWrapper(std::string_view json) {
  return getListForJson<T>(json);
}
}  // namespace JsonHelper
namespace JsonHelperSpell = JsonHelper;

// The painting course can read a member of a JSON object as one of these types.
struct JsonDeserializeType {
  enum class Type { String, Integer, Float, Bool, List };
};

}  // namespace sprout
