#include "net/Reply.h"

#include "platform/DataConverter.h"

namespace sprout {
namespace {

template <class T>
ApiModelInfo<T> ReadSingle(const ApiReply& reply, T (*convert)(const Value&, T)) {
  Envelope envelope = OpenReply(reply);
  return {envelope, envelope && envelope.data ? convert(*envelope.data, T()) : T()};
}

// Reads a member of a JSON object. If it is missing, the result is `otherwise`. If it can't be converted, the
// result is 0.
template <class T>
T Member(const Value& json, std::string_view key, T otherwise, T (*convert)(const Value&, T)) {
  const Value& value = json[key];
  return value.IsNone() ? otherwise : convert(value, T());
}

// Accepts numbers that are written as text, and numbers in place of true and false, because servers sometimes
// send them. If a member is null or missing, the field keeps its default.
class LooseLookup : public Lookup {
  Object* FindObject(std::string_view) const override { return nullptr; }
  void Report(std::string) const override {}
  std::optional<Value> Adapt(const Value& value, Value::Kind wanted) const override {
    if (value.IsNone() || value.kind() == wanted) return {};
    switch (wanted) {
      case Value::Kind::Bool:
        return JsonDataConverter::ToBool(value);
      case Value::Kind::Int:
        return DataConverter::ToInt64(value);
      case Value::Kind::Number:
        return DataConverter::ToDouble(value);
      case Value::Kind::Text:
        return DataConverter::ToString(value);
      default:
        return {};
    }
  }
};

}  // namespace

const Lookup& LooseKinds() {
  static const LooseLookup lookup;
  return lookup;
}

namespace JsonDataConverter {

std::string GetString(const Value& json, std::string_view key) { return DataConverter::ToString(json[key]); }
int GetInt(const Value& json, std::string_view key, int otherwise) {
  return Member(json, key, otherwise, DataConverter::ToInt);
}
int64_t GetInt64(const Value& json, std::string_view key, int64_t otherwise) {
  return Member(json, key, otherwise, DataConverter::ToInt64);
}
float GetFloat(const Value& json, std::string_view key, float otherwise) {
  return Member(json, key, otherwise, DataConverter::ToFloat);
}
double GetDouble(const Value& json, std::string_view key, double otherwise) {
  return Member(json, key, otherwise, DataConverter::ToDouble);
}
bool GetBool(const Value& json, std::string_view key, bool otherwise) { return ToBool(json[key], otherwise); }

bool ToBool(const Value& json, bool otherwise) {
  if (json.IsNumeric()) return json.AsInt() && *json.AsInt() == 1;
  return DataConverter::ToBool(json, json.IsNone() && otherwise);
}

}  // namespace JsonDataConverter

ApiResultInfo UnreadableReply() { return {-1, "网络连接超时，错误码：JsonException", 0}; }

const Value& ApiReply::Json() const {
  if (!json) json = std::make_shared<const Value>(ParseJson(text).ValueOr({}));
  return *json;
}

Envelope OpenReply(const ApiReply& reply) {
  if (!reply.ok) return {{-1, reply.text, 0}};
  const Value& json = reply.Json();
  if (!json.AsRecord()) return {UnreadableReply()};
  Envelope envelope;
  envelope.data = json.AsRecord()->Find("data");
  envelope.Code = JsonDataConverter::GetInt(json, "err_code", -1);
  if (envelope.Code == 0) return envelope;
  envelope.ErrMsg = JsonDataConverter::GetString(json, "err_msg");
  envelope.BusinsessCode = JsonDataConverter::GetInt(json, "business_code", -1);
  return envelope;
}

ApiActionInfo ApiAction(const ApiReply& reply) {
  Envelope envelope = OpenReply(reply);
  if (!envelope) return {false, envelope.ErrMsg, envelope.BusinsessCode};
  if (JsonDataConverter::GetString(reply.Json(), "data") == "success") return {true, {}, 0};
  return {false, JsonDataConverter::GetString(reply.Json(), "err_msg"),
          JsonDataConverter::GetInt(reply.Json(), "business_code", -1)};
}

ApiStringValueInfo GetStringValue(const ApiReply& reply) {
  return ReadSingle<std::string>(
      reply, [](const Value& data, std::string) { return DataConverter::ToString(data); });
}
ApiBoolValueInfo GetBoolValue(const ApiReply& reply) { return ReadSingle(reply, JsonDataConverter::ToBool); }
ApiIntValueInfo GetIntValue(const ApiReply& reply) { return ReadSingle(reply, DataConverter::ToInt); }
ApiInt64ValueInfo GetInt64Value(const ApiReply& reply) { return ReadSingle(reply, DataConverter::ToInt64); }
ApiFloatValueInfo GetFloatValue(const ApiReply& reply) { return ReadSingle(reply, DataConverter::ToFloat); }
ApiDoubleValueInfo GetDoubleValue(const ApiReply& reply) {
  return ReadSingle(reply, DataConverter::ToDouble);
}

}  // namespace sprout
