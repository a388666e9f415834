#pragma once
// The results of API calls, and how a reply's envelope becomes one:
//
//   struct VersionInfo { float Version = 0; std::string Content; };
//   DESCRIBE(VersionInfo, Field(Version, version), Field(Content, content));
//
//   math.CallAPI(url, [](ApiReply reply) {
//     auto info = GetModel<VersionInfo>(reply);
//     if (info) Show(info.Data.Content); else ShowMessage(info.ErrMsg);
//   });
//
// Members that the reply lacks keep the value with which the record was made. A record that is also stored,
// and there under other names, has both in its description: ReplyField(Thumb, image). One with a function
// `void JsonMap(const Value& data)` reads itself; if that answers false, the whole reply is unreadable.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Json.h"
#include "engine/core/Type.h"

namespace sprout {

struct ApiReply {
  bool ok = false;   // answered, whatever the answer says
  std::string text;  // the reply, or a message for people when there is none

  const Value& Json() const;                            // the reply; none when it cannot be read
  mutable std::shared_ptr<const Value> json = nullptr;  // once it was read
};

struct ApiResultInfo {
  int Code = 0;  // 0 is success, −1 a failed request or an unreadable reply, else the back end's own
  std::string ErrMsg;
  int BusinsessCode = 0;
  explicit operator bool() const { return Code == 0; }
  // By a back end that could answer: it would refuse the same again.
  bool IsRefused() const { return Code > 0 && Code != 500; }
};
template <class T>
struct ApiModelInfo : ApiResultInfo {
  T Data{};
};
template <class T>
using ApiModelListInfo = ApiModelInfo<std::vector<T>>;
using ApiBoolValueInfo = ApiModelInfo<bool>;
using ApiStringValueInfo = ApiModelInfo<std::string>;
using ApiIntValueInfo = ApiModelInfo<int>;
using ApiInt64ValueInfo = ApiModelInfo<int64_t>;
using ApiFloatValueInfo = ApiModelInfo<float>;
using ApiDoubleValueInfo = ApiModelInfo<double>;

struct ApiActionInfo {
  bool Succeed = false;
  std::string ErrMsg;
  int BusinsessCode = 0;
};

// Members of a JSON object, which may be absent. Numbers and flags are also read from texts; one that is
// there but cannot be read is 0, not the default.
namespace JsonDataConverter {
std::string GetString(const Value& json, std::string_view key);
int GetInt(const Value& json, std::string_view key, int otherwise = 0);
int64_t GetInt64(const Value& json, std::string_view key, int64_t otherwise = 0);
float GetFloat(const Value& json, std::string_view key, float otherwise = 0);
double GetDouble(const Value& json, std::string_view key, double otherwise = 0);
bool GetBool(const Value& json, std::string_view key, bool otherwise = false);
bool ToBool(const Value& json, bool otherwise = false);
}  // namespace JsonDataConverter

// Reads values whose kinds are only roughly right, by the rules above.
const Lookup& LooseKinds();

// Fills a record from what a server sent. False when it is no object.
template <class T>
bool ReadModel(T& record, const Value& json) {
  if constexpr (requires {
                  { record.JsonMap(json) } -> std::same_as<bool>;
                })
    return json.AsRecord() && record.JsonMap(json);
  else if constexpr (requires { record.JsonMap(json); }) {
    if (!json.AsRecord()) return false;
    record.JsonMap(json);
    return true;
  } else {
    return Conversion<T>::From(json, record, &LooseKinds());
  }
}

// In DESCRIBE: a field that is stored under its own name, and has another one in replies. One that belongs to
// the base is described there, and only has its name in replies here.
#define SPROUT_ReplyField(member, name) AddReplyField<Self>(type, #member, #name, &Self::member);
template <class Self, class Owner, class T>
void AddReplyField(Type& type, const char* stored, const char* sent, T Owner::* member) {
  if constexpr (std::same_as<Self, Owner>) type.AddField<Self>(stored, member);
  type.AddField<Self>(sent, static_cast<T Self::*>(member));
  type.fields.back().get = nullptr;  // read, but never written
}

// Whole texts as records or lists of them, for the device's own files and replies that are kept as they came.
namespace JsonHelper {
template <class T>
Result<T> getModel(std::string_view json) {
  auto value = ParseJson(json);
  if (!value) return value.error();
  T model{};
  if (!ReadModel(model, *value))
    return Error{"This text has another form than expected.", Conversion<T>::Name()};
  return model;
}
template <class T>
Result<std::vector<T>> getListForJson(std::string_view json) {
  return getModel<std::vector<T>>(json);
}
template <class T>
std::string toJson(const T& model) {
  return WriteJson(Conversion<T>::To(model));
}
}  // namespace JsonHelper

// The envelope of a reply: its `data`, or why there is none.
struct Envelope : ApiResultInfo {
  const Value* data = nullptr;  // part of the reply
};
Envelope OpenReply(const ApiReply& reply);
ApiResultInfo UnreadableReply();

ApiActionInfo ApiAction(const ApiReply& reply);  // succeeded when `data` says "success"
ApiStringValueInfo GetStringValue(const ApiReply& reply);
ApiBoolValueInfo GetBoolValue(const ApiReply& reply);
ApiIntValueInfo GetIntValue(const ApiReply& reply);
ApiInt64ValueInfo GetInt64Value(const ApiReply& reply);
ApiFloatValueInfo GetFloatValue(const ApiReply& reply);
ApiDoubleValueInfo GetDoubleValue(const ApiReply& reply);

template <class T>
ApiModelInfo<T> GetModel(const ApiReply& reply) {
  Envelope envelope = OpenReply(reply);
  if (!envelope) return {envelope, {}};
  if (!envelope.data) return {UnreadableReply(), {}};
  ApiModelInfo<T> info;
  if (ReadModel(info.Data, *envelope.data)) return info;
  return {{-1, reply.text, 0}, {}};
}

template <class T>
ApiModelListInfo<T> GetModelList(const ApiReply& reply) {
  Envelope envelope = OpenReply(reply);
  if (!envelope) return {envelope, {}};
  if (!envelope.data) return {UnreadableReply(), {}};
  ApiModelListInfo<T> info;
  if (auto* items = envelope.data->AsList())
    for (const Value& item : *items)
      if (!ReadModel(info.Data.emplace_back(), item)) return {UnreadableReply(), {}};
  return info;
}

// Makes the handler for CallAPI and PostAPI from a callback that takes the reply's `data` as a value, record
// or list.
template <class T>
auto Typed(std::function<void(ApiModelInfo<T>)> callback) {
  return [callback = std::move(callback)](const ApiReply& reply) {
    if constexpr (std::same_as<T, bool>) callback(GetBoolValue(reply));
    else if constexpr (std::same_as<T, int>) callback(GetIntValue(reply));
    else if constexpr (std::same_as<T, std::string>) callback(GetStringValue(reply));
    else if constexpr (requires { typename T::value_type; })
      callback(GetModelList<typename T::value_type>(reply));
    else callback(GetModel<T>(reply));
  };
}

}  // namespace sprout
