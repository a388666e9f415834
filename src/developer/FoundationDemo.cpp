#include "engine/scene/Template.h"
#include "net/ApiClient.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AppConst.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/SwitchTo.h"
#include "ui/WebPanels.h"
#include "ui/lists/AutoCenterLayout.h"

namespace sprout {

// The scene "FoundationScene". Developers can try the requests to all servers, the message boxes and the
// sounds, in the style of each sub-app.
class FoundationDemo : public Component {
 public:
  void UseLook(int app) {
    auto type = static_cast<AppType>(app);
    GameManager::DestoryInstance();
    GameManagerSpell::DestoryInstance();
    SwitchTo(type);
    if (type == AppType::Spell) GameManagerSpell::Provide();
    else GameManager::Instance().Init();
  }
  void Say() { Ui().ShowMsg("你好！我们一起来学习吧！", Noting("好")); }
  void Ask() {
    Ui().ShowConfirmBox("这一关还没有下载，\n现在下载吗？（12.4MB）", Noting("下载"), Noting("取消"),
                        TextAnchor::MiddleCenter, "下载");
  }
  void Load() {
    Ui().ShowLoading("请等一等");
    Ui().WaitAction(1, [] { Ui().HideLoading(); });
  }
  void Download() {
    Ui().ShowProgress("下载", "正在下载第 6 关", false);
    Ui().UpdateProgress(0.4f, 4'960'000, 12'400'000);
  }
  void Unpack() { Ui().ShowProgress("下载", "正在打开第 6 关", true); }
  void Alert() {
    if (GameManagerSpell* pinyin = GameManagerSpell::Instance())
      pinyin->ShowNetworkAlert("网络不好，请联系家长");
    else GameManager::Instance().ShowNetworkAlert("网络不好，请联系家长", "Foundation_NetworkAlert");
  }
  void Play() {
    Ui().ShowBtnBack(Noting("离开"), Noting("重来"));
    if (GameManagerSpell* pinyin = GameManagerSpell::Instance()) pinyin->ShowButtonBar("scene", true);
  }
  void Sound() { AudioHelper::PlayAudio(source, "Common/playagin", Noting("听完了")); }
  void Page() {
    auto* panel = Create("Prefabs/Common/WebUI", object)->Get<WebUI>();
    panel->SetUrl("https://www.sprout.test/h5/shizi/zhengce.htm");
  }
  void Gate() { Ui().ShowParentalgate(Noting("家长"), Noting("不是家长")); }
  void Hint() { Create("Prefabs/Common/CommonHintDialog", object); }
  void Turned() { Note(fmt::format("第 {} 张", GetLayout(FindObject("carousel"))->CurrentIndex() + 1)); }
  void CallBackEnds() {
    answers.clear();
    Call("识字", ChineseNetworkService(), AppConst::ApiHost + "v1/server/setting");
    Call("拼音", NetworkServiceSpell(), AppConstSpell::ApiHost + "v1/service/setting");
    Call("英语", EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/server/setting");
    Call("数学", MathNetworkService(), MathAppConst::ApiHost + "v1/server/setting");
    Call("百科", KnowledgeNetworkService(), KnowledgeAppConst::ApiHost + "v1/server/setting");
    Call("中心", CenterkService(), AppConst::CommonHost + "/v1/server/setting");
  }

  Ref<Text> note, backEnds;
  Ref<AudioSource> source;

 private:
  static GlobalUi& Ui() {
    if (GlobalUi* pinyin = GameManagerSpell::Instance()) return *pinyin;
    return GameManager::Instance();
  }
  void Note(std::string text) { note->text = std::move(text); }
  // Returns an action that shows the text, unless another scene has opened meanwhile.
  Action Noting(std::string text) {
    return [self = Ref(this), text = std::move(text)] {
      if (self) self->Note(text);
    };
  }
  void Call(std::string name, const ApiClient& client, std::string url) {
    client.CallAPI(std::move(url), [self = Ref(this), name](ApiReply reply) {
      if (!self) return;
      self->answers +=
          (self->answers.empty() ? "" : "  ") + name + (OpenReply(reply).Code == 0 ? " 好" : " 不好");
      self->backEnds->text = self->answers;
    });
  }
  std::string answers;
};
DESCRIBE(FoundationDemo, Field(note), Field(backEnds), Field(source), Method(UseLook), Method(Say),
         Method(Ask), Method(Load), Method(Download), Method(Unpack), Method(Alert), Method(Play),
         Method(Sound), Method(Gate), Method(Hint), Method(Page), Method(Turned), Method(CallBackEnds));

}  // namespace sprout
