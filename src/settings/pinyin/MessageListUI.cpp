// The messages for parents in the pinyin sub-app: a list of announcements, a list of notices, and the text of
// the message that was chosen.
#include "engine/ui/PooledList.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "settings/pinyin/MessageDal.h"

namespace sprout {
namespace {

// Hides the loading box after a request. If the request has failed, shows its error message.
void EndRequest(const ApiResultInfo& reply) {
  GameManagerSpell& ui = GameManagerSpell::Provide();
  ui.HideLoading();
  if (!reply && !reply.ErrMsg.empty()) ui.ShowMsg(reply.ErrMsg, {}, TextAnchor::MiddleLeft);
}

}  // namespace

class MessageTableCell : public Component {
 public:
  void Display(const MessageInfo& message, int row) {
    imgDot->color = dots[row % dots.size()];
    textTitle->text = message.Category.empty() ? message.Title : message.Category + "：" + message.Title;
    goIsRead->SetActive(!message.IsRead);
  }
  void OnClick() { open(); }

  Action open;
  std::vector<Color> dots;  // the colours of the dots before the messages; the rows use them in turn
  Ref<Image> imgDot;
  Ref<Text> textTitle;
  Ref<Object> goIsRead;  // a mark that is shown while the message is unread
};

class MessageListUI : public Component {
 public:
  void Start() override;
  void OnClickAnnounce() { ChooseTab(0); }
  void OnClickNotice() { ChooseTab(1); }
  void OnClickBack();
  void OnClickClose() { Destroy(object); }
  void ShowDetail(int messageId);

 private:
  DESCRIBED;
  void ChooseTab(int index);
  void DataBinding();
  void Take(std::vector<MessageInfo> list);
  void SetDetailOpen(bool isOpen);
  void Fill(const std::string& title, const std::string& time, const std::string& content);

  Ref<Object> goList, goEmpty, menu, btnBack, btnClose, PanelDetail, btnAnnounce, btnNotice;
  Ref<PooledList> tableView;
  Ref<Text> textDetailTitle, textDetailTime, textDetailContent;
  std::vector<MessageInfo> messageList;
  int menuIndex = 0;
};

void MessageListUI::Start() {
  tableView->bind = [this](Object& item, int row) {
    item.SetName(fmt::format("Cell {}", row));
    auto* cell = item.Get<MessageTableCell>();
    cell->Display(messageList[row], row);
    cell->open = [this, id = messageList[row].MessageId] { ShowDetail(id); };
  };
  ChooseTab(0);
}

void MessageListUI::ChooseTab(int index) {
  menuIndex = index;
  btnAnnounce->Child("mark")->SetActive(index == 0);
  btnNotice->Child("mark")->SetActive(index == 1);
  Take({});
  // The hint that there are no messages stays hidden until the back end has answered.
  goEmpty->SetActive(false);
  DataBinding();
}

void MessageListUI::DataBinding() {
  GameManagerSpell::Provide().ShowLoading("正在获取消息数据");
  const auto answered = [self = Ref(this), tab = menuIndex](ApiModelListInfo<MessageInfo> reply) {
    EndRequest(reply);
    if (self && tab == self->menuIndex) self->Take(reply ? reply.Data : self->messageList);
  };
  MessageDal::GetMessageList(menuIndex == 0 ? "公告" : "通知", answered);
}

void MessageListUI::Take(std::vector<MessageInfo> list) {
  messageList = std::move(list);
  tableView->SetCount(int(messageList.size()));
  goEmpty->SetActive(messageList.empty());
}

void MessageListUI::ShowDetail(int messageId) {
  SetDetailOpen(true);
  Fill({}, {}, {});
  GameManagerSpell::Provide().ShowLoading("正在获取消息详细信息");
  MessageDal::GetMessage(messageId, [self = Ref(this)](const ApiModelInfo<MessageInfo>& reply) {
    EndRequest(reply);
    if (self && reply) self->Fill(reply.Data.Title, Clock::Text(reply.Data.CreateTime), reply.Data.Content);
  });
}

void MessageListUI::Fill(const std::string& title, const std::string& time, const std::string& content) {
  textDetailTitle->text = title;
  textDetailTime->text = time;
  textDetailContent->text = content;
}

void MessageListUI::OnClickBack() {
  if (messageList.empty()) return OnClickClose();
  SetDetailOpen(false);
  DataBinding();  // loads the list again, so that it shows the message as read
}

void MessageListUI::SetDetailOpen(bool isOpen) {
  for (Object* part : {goList, menu, btnClose}) part->SetActive(!isOpen);
  for (Object* part : {PanelDetail, btnBack}) part->SetActive(isOpen);
}

DESCRIBE(MessageTableCell, Field(dots), Field(imgDot), Field(textTitle), Field(goIsRead), Method(OnClick));
DESCRIBE(MessageListUI, Field(goList), Field(goEmpty), Field(menu), Field(btnBack), Field(btnClose),
         Field(PanelDetail), Field(btnAnnounce), Field(btnNotice), Field(tableView), Field(textDetailTitle),
         Field(textDetailTime), Field(textDetailContent), Method(OnClickAnnounce), Method(OnClickNotice),
         Method(OnClickBack), Method(OnClickClose), Method(ShowDetail));

}  // namespace sprout
