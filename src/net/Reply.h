#pragma once
// Converts replies of the back ends to typed results:
//
//   struct VersionInfo { float Version = 0; std::string Content; };
//   DESCRIBE(VersionInfo, Field(Version, version), Field(Content, content));
//
//   math.CallAPI(url, [](ApiReply reply) {
//     auto info = GetModel<VersionInfo>(reply);
//     if (info) Show(info.Data.Content); else ShowMessage(info.ErrMsg);
//   });
//
// Members missing in the reply keep their defaults. If a record is also stored in files, where a field has
// another name than in replies, describe both: ReplyField(Thumb, image). A record with a function `void
// JsonMap(const Value& data)` reads itself; if that returns false, the reply counts as unreadable.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Json.h"
#include "engine/core/Type.h"

namespace sprout {

struct ApiReply {
  bool ok = false;   // true if there was a reply, even if it reports an error
  std::string text;  // the reply's text, or an error message for the user

  const Value& Json() const;  // the parsed reply; an empty value if it is no valid JSON
  mutable std::shared_ptr<const Value> json = nullptr;  // a cache of the parsed reply
};

struct ApiResultInfo {
  // The result: 0 for success, −1 if the request failed or the reply is unreadable, otherwise the back end's
  // error code.
  int Code = 0;
  std::string ErrMsg;
  int BusinsessCode = 0;
  explicit operator bool() const { return Code == 0; }
  // True if a working back end has refused the request, so that repeating it would be useless.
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

// Reads members of a JSON object. Missing ones give the default. Numbers and flags may also be written as
// texts; unreadable ones give 0, not the default.
namespace JsonDataConverter {
std::string GetString(const Value& json, std::string_view key);
int GetInt(const Value& json, std::string_view key, int otherwise = 0);
int64_t GetInt64(const Value& json, std::string_view key, int64_t otherwise = 0);
float GetFloat(const Value& json, std::string_view key, float otherwise = 0);
double GetDouble(const Value& json, std::string_view key, double otherwise = 0);
bool GetBool(const Value& json, std::string_view key, bool otherwise = false);
bool ToBool(const Value& json, bool otherwise = false);
}  // namespace JsonDataConverter

// For conversions of replies: accepts numbers and flags that are written as texts.
const Lookup& LooseKinds();

// Fills a record from a server's reply. Returns false if that is no JSON object.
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

// For use in DESCRIBE: adds a field that has one name in files and another in replies. If the field belongs
// to the base type, only its name in replies is added.
#define SPROUT_ReplyField(member, name) AddReplyField<Self>(type, #member, #name, &Self::member);
template <class Self, class Owner, class T>
void AddReplyField(Type& type, const char* stored, const char* sent, T Owner::* member) {
  if constexpr (std::same_as<Self, Owner>) type.AddField<Self>(stored, member);
  type.AddField<Self>(sent, static_cast<T Self::*>(member));
  type.fields.back().get = nullptr;  // the field's name in replies is only used for reading, not for writing
}

// Converts JSON texts to records and back. For the device's own files and for stored replies.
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

// The contents of a reply: either its member `data`, or an error.
struct Envelope : ApiResultInfo {
  const Value* data = nullptr;  // points into the reply, so it is valid as long as the reply
};
Envelope OpenReply(const ApiReply& reply);
ApiResultInfo UnreadableReply();

ApiActionInfo ApiAction(const ApiReply& reply);  // successful if the reply's `data` is "success"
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

// Turns a callback for a value, record or list into a handler for CallAPI and PostAPI.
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
