#pragma once
// The pinyin back end's messages for parents.
#include <functional>
#include <string>

#include "net/Reply.h"

namespace sprout {

struct MessageInfo {
  int MessageId = 0;
  std::string Title;
  bool IsRead = false;
  double CreateTime = 0;  // seconds since 1970
  std::string Category, Content;
};

namespace MessageDal {
using ListCallback = std::function<void(ApiModelListInfo<MessageInfo>)>;
void GetMessageList(std::string_view category, ListCallback callback);
void GetUnReadList(ListCallback callback);
void GetMessage(int messageId, std::function<void(ApiModelInfo<MessageInfo>)> callback);  // marks it as read
}  // namespace MessageDal

}  // namespace sprout
