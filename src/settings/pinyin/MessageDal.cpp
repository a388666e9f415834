#include "settings/pinyin/MessageDal.h"

#include "accounts/Membership.h"
#include "engine/files/Digest.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"

namespace sprout {

void MessageInfo::JsonMap(const Value& data) {
  using namespace JsonDataConverter;
  MessageId = GetInt(data, "message_id");
  Title = GetString(data, "title");
  IsRead = GetBool(data, "read");
  CreateTime = GetDouble(data, "created_at");
  Category = GetString(data, "category");
  Content = GetString(data, "content");
}

namespace MessageDal {
namespace {

std::string Address(std::string_view path, std::string_view query = {}) {
  return AppConstSpell::ApiHost +
         fmt::format("v1/message{}?user_id={}{}", path, EscapeUrl(MembershipPinYin.UserId()), query);
}

void FetchList(const std::string& address, ListCallback callback) {
  NetworkServiceSpell().CallAPI(
      address, [callback](const ApiReply& reply) { callback(GetModelList<MessageInfo>(reply)); });
}

}  // namespace

void GetMessageList(std::string_view category, ListCallback callback) {
  FetchList(Address("", "&pageSize=100&category=" + EscapeUrl(category)), std::move(callback));
}

void GetUnReadList(ListCallback callback) { FetchList(Address("/unread"), std::move(callback)); }

void GetMessage(int messageId, std::function<void(ApiModelInfo<MessageInfo>)> callback) {
  NetworkServiceSpell().CallAPI(
      Address("/view", fmt::format("&message_id={}", messageId)),
      [callback](const ApiReply& reply) { callback(GetModel<MessageInfo>(reply)); });
}

}  // namespace MessageDal
}  // namespace sprout
