#pragma once
// Converts the replies of the back ends to C++ types:
//
//   struct VersionInfo { float Version = 0; std::string Content; };
//   DESCRIBE(VersionInfo, Field(Version, version), Field(Content, content));
//
//   math.CallAPI(url, [](ApiReply reply) {
//     auto info = GetModel<VersionInfo>(reply);
//     if (info) Show(info.Data.Content); else ShowMessage(info.ErrMsg);
//   });
//
// If a member is missing in the reply, the field keeps its default. Some types are also stored in files,
// where a field has another name than in replies. Such a field is described with both names:
// ReplyField(Thumb, image). If a type has a function `JsonMap(const Value& data)`, this function reads the
// reply. It can return false if the reply is unreadable.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Json.h"
#include "engine/core/Type.h"

namespace sprout {

struct ApiReply {
  bool ok = false;   // true if the server has replied, even if the reply reports an error
  std::string text;  // the text of the reply; if there is no reply, an error message for the user

  const Value& Json() const;  // returns the parsed reply; if the reply is no valid JSON, the result is empty
  // The parsed reply, kept so that it is parsed only once.
  mutable std::shared_ptr<const Value> json = nullptr;
};

struct ApiResultInfo {
  // 0 after success, −1 if the request has failed or the reply is unreadable, otherwise the error code of the
  // server.
  int Code = 0;
  std::string ErrMsg;
  int BusinsessCode = 0;
  explicit operator bool() const { return Code == 0; }
  // True if the server has refused the request. Sending it again would not help. A failure inside the server
  // (code 500) doesn't count.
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

// Functions that read a member of a JSON object. If the member is missing, the result is `otherwise`. Numbers
// and flags can also be written as text. If such a text can't be converted, the result is 0.
namespace JsonDataConverter {
std::string GetString(const Value& json, std::string_view key);
int GetInt(const Value& json, std::string_view key, int otherwise = 0);
int64_t GetInt64(const Value& json, std::string_view key, int64_t otherwise = 0);
float GetFloat(const Value& json, std::string_view key, float otherwise = 0);
double GetDouble(const Value& json, std::string_view key, double otherwise = 0);
bool GetBool(const Value& json, std::string_view key, bool otherwise = false);
bool ToBool(const Value& json, bool otherwise = false);
}  // namespace JsonDataConverter

// Conversion rules for server replies: numbers and flags can also be written as text.
const Lookup& LooseKinds();

// Fills an object with the data of a server's reply. If the data is no JSON object, the result is false.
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

// Used by DESCRIBE for a field that has one name in files and another in server replies. If the field belongs
// to the base type, only the name in replies is added, because the other name is already described there.
#define SPROUT_ReplyField(member, name) AddReplyField<Self>(type, #member, #name, &Self::member);
template <class Self, class Owner, class T>
void AddReplyField(Type& type, const char* stored, const char* sent, T Owner::* member) {
  if constexpr (std::same_as<Self, Owner>) type.AddField<Self>(stored, member);
  type.AddField<Self>(sent, static_cast<T Self::*>(member));
  type.fields.back().get = nullptr;  // the field is read by this name, but not written
}

// Converts objects to JSON texts and back. It is used for the device's own files and for stored replies.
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

// The contents of a reply: the value of its member `data`, or an error.
struct Envelope : ApiResultInfo {
  // Points to the data inside the ApiReply, so it is only valid as long as the ApiReply exists.
  const Value* data = nullptr;
};
Envelope OpenReply(const ApiReply& reply);
ApiResultInfo UnreadableReply();

// `Succeed` is true if the member `data` of the reply is "success".
ApiActionInfo ApiAction(const ApiReply& reply);
ApiStringValueInfo GetStringValue(const ApiReply& reply);
ApiBoolValueInfo GetBoolValue(const ApiReply& reply);
ApiIntValueInfo GetIntValue(const ApiReply& reply);
ApiInt64ValueInfo GetInt64Value(const ApiReply& reply);
ApiFloatValueInfo GetFloatValue(const ApiReply& reply);
ApiDoubleValueInfo GetDoubleValue(const ApiReply& reply);

// Removes the error message if the server could not be reached, so that no message box appears while there is
// no connection.
template <class Info>
Info WithoutMessage(const ApiReply& reply, Info info) {
  if (!reply.ok) info.ErrMsg.clear();
  return info;
}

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

// Converts a callback for a typed result to a callback for an ApiReply, which CallAPI and PostAPI expect.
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
