/*
 * Builds the addresses of the message requests and passes the typed replies to the callbacks. Each
 * request goes through Address, which adds the id of the current user.
 */
#include "settings/pinyin/MessageDal.h"

#include "accounts/Membership.h"
#include "engine/files/Digest.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"

namespace sprout {

DESCRIBE(MessageInfo, Field(MessageId, message_id), Field(Title, title), Field(IsRead, read),
         Field(CreateTime, created_at), Field(Category, category), Field(Content, content));

namespace MessageDal {
namespace {

// `query` must begin with "&", because user_id already follows the "?". Address("/view",
// "&message_id=7") ends in "v1/message/view?user_id=…&message_id=7".
std::string Address(std::string_view path, std::string_view query = {}) {
  return AppConstSpell::ApiHost +
         fmt::format("v1/message{}?user_id={}{}", path, EscapeUrl(MembershipPinYin.UserId()), query);
}

void FetchList(const std::string& address, ListCallback callback) {
  NetworkServiceSpell().CallAPI(address, Typed(callback));
}

}  // namespace

void GetMessageList(std::string_view category, ListCallback callback) {
  // Asks for one page of 100 messages and requests no further page. The category is escaped
  // because callers pass Chinese text.
  FetchList(Address("", "&pageSize=100&category=" + EscapeUrl(category)), std::move(callback));
}

void GetUnReadList(ListCallback callback) { FetchList(Address("/unread"), std::move(callback)); }

void GetMessage(int messageId, std::function<void(ApiModelInfo<MessageInfo>)> callback) {
  NetworkServiceSpell().CallAPI(Address("/view", fmt::format("&message_id={}", messageId)), Typed(callback));
}

}  // namespace MessageDal
}  // namespace sprout
