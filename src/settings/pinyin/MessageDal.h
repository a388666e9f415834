#pragma once
// Requests that fetch the messages for parents from the pinyin sub-app's back end.
#include <functional>
#include <string>

#include "net/Reply.h"

namespace sprout {

struct MessageInfo {
  int MessageId = 0;
  std::string Title;
  bool IsRead = false;
  double CreateTime = 0;  // when the message was written, in seconds since 1970
  std::string Category, Content;
};

namespace MessageDal {
using ListCallback = std::function<void(ApiModelListInfo<MessageInfo>)>;
void GetMessageList(std::string_view category, ListCallback callback);
void GetUnReadList(ListCallback callback);
// Fetches the whole text of a message. The back end then counts the message as read.
void GetMessage(int messageId, std::function<void(ApiModelInfo<MessageInfo>)> callback);
}  // namespace MessageDal

}  // namespace sprout
