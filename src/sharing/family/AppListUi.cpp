// The screen "AppRecommend": a row of cards about other applications by the same company, with their
// screenshots and films.
#include "engine/device/HostDevice.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/video/Video.h"
#include "navigation/SubAppEntry.h"
#include "platform/ApplicationUtil.h"
#include "progress/stats/StatsService.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "sharing/ServerLinks.h"
#include "sharing/family/AppLists.h"
#include "ui/Pages.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {
namespace {

// The first card lies at 74 and the second at 464 + 74 = 538. Three cards make the row 3 * 464 +
// 74 = 1466 wide.
constexpr float CardStep = 464, CardMargin = 74, CardTop = -137, ButtonLine = -433;

// The layout of the page for a range of screen shapes. It applies to screens whose height, divided by their
// width, is at least `above`.
struct ScreenKind {
  float above, pageWidth;
  // A pointer to a member, so that each layout can name the list of screenshots made for its
  // shape.
  std::vector<std::string> AppListInfo::* screenshots;
  std::optional<Vec2> title;
};
// The order matters, as the first match wins: 1024x768 has the ratio 0.75 and takes the first
// entry, 1920x1080 with 0.5625 the second, and 2400x1080 with 0.45 the last. The limit of -1
// matches whatever is left, so the search always finds an entry.
const ScreenKind Kinds[] = {{0.7f, 1024, &AppListInfo::images3, Vec2{-265, 236}},
                            {0.5f, 1280, &AppListInfo::images1, Vec2{-137, 236}},
                            {-1, 1559, &AppListInfo::images2, std::nullopt}};

float ScreenRatio() { return ScreenShape::Present().y / ScreenShape::Present().x; }
const ScreenKind& PresentKind() {
  return *std::ranges::find_if(Kinds, [](auto& kind) { return ScreenRatio() > kind.above; });
}

}  // namespace

class AppListUi : public Component {
 public:
  void Awake() override { Adaptation(); }

  void Start() override {
    // The widest layout has no title position, so there the title stays as the template has it. A
    // position of -265 gives a width of 530.
    if (auto place = PresentKind().title) {
      Title_img->SetAnchoredPosition(*place);
      // Leaves the same margin on both sides of the title.
      Title_img->SetWidth(-2 * place->x);
    }
    RequestCards();
    Vp->loop = true;
    Vp->told.Add([this](VideoNews news, VideoError) {
      // An error ends the film just as its regular end does. OnFinish closes the player, so it
      // waits for the next frame instead of running inside the player's own notification.
      if (news == VideoNews::Finished || news == VideoNews::Error) NextFrameDo([this] { OnFinish(); }, this);
    });
    StatsService::getInstance().ModuleClick(StatsService::AppList);
  }

  void OnClick(Object* pressed) {
    const std::string& name = pressed->Name();
    // Must come before the lookup below, because the back button doesn't belong to a card. It
    // leaves the screen from the cards, but from a film or the screenshots it only returns to the
    // cards.
    if (name == "btnBack") return MainPage->IsActive() ? OpenHomeOf(LevelSceneHelper::appType) : OnFinish();
    // The position among the siblings serves as the index into the list. This holds as long as
    // AppContent contains nothing but the cards, in the order of the list.
    const AppListInfo& app = appListInfos.at(pressed->Parent()->SiblingIndex());
    if (name == "ImageBt") ImgsInit(app);
    if (name == "VideoBt") VideoInit(app);
    if (name == "DownBt") GoAppDownload(app);
  }

 private:
  DESCRIBED;

  // Scales the cards to the height of the screen. If the row of cards is wider than the screen, it can be
  // scrolled.
  void Adaptation() {
    MainCanvs->design = ApplicationUtil::GetDesignSize();
    MainCanvs->match = 1;
  }

  // Tries again after each failure without an upper limit, and passes the growing count to
  // RetryPause. The reply may come after the screen has closed, hence the test of `self`.
  void RequestCards(int failures = 0) {
    AppListDal::GetList([self = Ref(this), failures](ApiModelListInfo<AppListInfo> list) {
      if (!self) return;
      if (list) self->ShowCards(std::move(list.Data));
      else
        After(RetryPause(failures + 1), [self, failures] { self->RequestCards(failures + 1); }, self.get());
    });
  }

  void ShowCards(std::vector<AppListInfo> list) {
    // The list must be stored before the cards are made, since OnClick later reads it by index.
    appListInfos = std::move(list);
    AppContent->SetSize({CardStep * appListInfos.size() + CardMargin, 720});
    for (int i = 0; i < std::ssize(appListInfos); ++i) {
      Object* card = Create("Prefabs/AppList/List_0", AppContent);
      card->SetName(std::to_string(i));
      card->SetAnchoredPosition({CardStep * i + CardMargin, CardTop});
      AsyncImageBehaviour::Instance()->SetImage(appListInfos[i].image, card->Child("bg")->Get<Image>());
      if (appListInfos[i].status == 1) ShowButtons(*card, appListInfos[i]);
    }
  }

  void ShowButtons(Object& card, const AppListInfo& app) {
    Object *images = card.Child("ImageBt"), *video = card.Child("VideoBt"), *download = card.Child("DownBt");
    for (Object* button : {images, video, download}) {
      // Only the film button can be hidden here; the other two are shown for all cards with
      // buttons.
      button->SetActive(button != video || !app.video_url.empty());
      button->Get<Button>()->click.Add([this, button] { OnClick(button); });
    }
    // Without a film, the two remaining buttons move to new places so that they don't leave a gap.
    if (app.video_url.empty()) {
      images->SetAnchoredPosition({89, ButtonLine});
      download->SetAnchoredPosition({245, ButtonLine});
    }
    // The running application is already installed, so its download button is switched off and
    // labelled as downloaded.
    if (app.app_state != 1) return;
    download->Get<Button>()->interactable = false;
    download->Child(0)->Get<Text>()->text = "已下载";
  }

  void ImgsInit(const AppListInfo& app) {
    LogInfo("f: {}", ScreenRatio());
    const ScreenKind& kind = PresentKind();
    // A copy, because LoadAround needs the addresses again whenever the page changes.
    ImgUrl_List = app.*kind.screenshots;
    const int Img_Length = ImgUrl_List.size();
    // One page is as wide as the design, and the canvas now follows the screen's width, so a page
    // fills the screen from side to side. OnFinish undoes this through Adaptation.
    MainCanvs->design = Vec2{kind.pageWidth, 720};
    MainCanvs->match = 0;
    // Pages lie side by side: three pages of 1280 need 3840, and the last one starts at 2560.
    Pages()->SetWidth(kind.pageWidth * Img_Length);
    for (int j = 0; j < Img_Length; ++j) {
      Object* page = Create("Prefabs/AppList/Image", Pages());
      page->SetWidth(kind.pageWidth);
      page->SetAnchoredPosition({kind.pageWidth * j, 0});
    }
    MainPage->SetActive(false);
    ImgPage->SetActive(true);
    pageView->OnPageChanged = [this](int index) { pageChanged(index); };
    pageView->BindingData();
    LogInfo("Img_Length: {}", Img_Length);
    pageControl->BindingPage(Img_Length);
    // LoadAround walks the children of Pages(), so the pages must have been created by now. The
    // first page is loaded here explicitly.
    LoadAround(0);
  }

  // Keeps the page indicator and the loaded pictures in step with the page view.
  void pageChanged(int index) {
    LogInfo("pageChange index={}", index);
    pageControl->pageChanged(index);
    LoadAround(index);
  }

  // Loads the visible screenshot and the ones beside it. Loading all of them would need too much memory.
  void LoadAround(int shown) {
    for (int j = 0; j < Pages()->ChildCount(); ++j) {
      Image* page = Pages()->Child(j)->Child("picture")->Get<Image>();
      // With page 2 of pages 0 to 4 shown, pages 1 to 3 are kept or loaded, while 0 and 4 give up
      // their pictures.
      if (std::abs(j - shown) > 1) {
        page->object->SetActive(false);
        page->SetPicture(nullptr);
      } else if (!page->object->IsActiveItself()) {
        AsyncImageBehaviour::Instance()->SetImageBlock(
            ImgUrl_List[j], [page = Ref(page)](Asset<Picture> picture) {
              // OnFinish may have destroyed the page while the picture was loading.
              if (!page || !picture) return;
              page->SetPicture(picture);
              const Vec2 room = page->object->Parent()->Size(), own = picture->size();
              // Takes the larger ratio so that the picture covers the page without distortion. A
              // picture of 1920x1200 on a page of 1280x720 has the ratios 0.667 and 0.6. It
              // becomes 1280x800 and extends 80 beyond the page's height.
              page->object->SetSize(own * std::max(room.x / own.x, room.y / own.y));
              page->object->SetActive(true);
              // Hides the loading sign, which lies behind the screenshot.
              page->object->Parent()->Child(0)->SetActive(false);
            });
      }
    }
  }

  void VideoInit(const AppListInfo& app) {
    // Without a web address the cards simply stay visible.
    if (!IsWebAddress(app.video_url)) return;
    Vp->object->Parent()->SetActive(true);
    Vp->Open(app.video_url, true);
    MainPage->SetActive(false);
  }

  // Closes a film or the screenshots, and shows the cards again.
  void OnFinish() {
    // The view returns to the first page while the pages still exist, before the loop below
    // destroys them.
    if (ImgPage->IsActive() && !ImgUrl_List.empty()) pageView->pageTo(0);
    pageControl->BindingPage(0);
    while (Object* page = Pages()->Child(0)) Destroy(page);
    ImgPage->SetActive(false);
    Vp->Close();
    Vp->object->Parent()->SetActive(false);
    // The screenshots have changed the canvas, so the cards need their own scaling back before
    // they are shown.
    Adaptation();
    MainPage->SetActive(true);
  }

  static void GoAppDownload(const AppListInfo& app) {
    StatsDal::AppListClick(app.appId);
    // An address that isn't a web address is replaced by an empty string, but the package name is
    // still passed on. This affects Android only; other devices open the iOS link.
    const std::string url = IsWebAddress(app.android_download_url) ? app.android_download_url : "";
    if (HostDevice::Get().IsAndroid()) HostDevice::TellAndroid("GoToScore", {app.package_name, url});
    else OpenServerLink(app.ios_download_url);
  }

  // Relies on the template's structure: the pages' container is the first child of the first child
  // of ImgPage.
  Object* Pages() const { return ImgPage->Child(0)->Child(0); }

  Ref<Canvas> MainCanvs;
  Ref<Object> AppContent, MainPage, ImgPage, Title_img;
  Ref<PageView> pageView;
  Ref<PageControl> pageControl;
  Ref<Video> Vp;
  // In the order of the cards, which OnClick relies on.
  std::vector<AppListInfo> appListInfos;
  // The screenshots opened last, with one address for each page.
  std::vector<std::string> ImgUrl_List;
};

DESCRIBE(AppListUi, Field(MainCanvs), Field(AppContent), Field(MainPage), Field(ImgPage), Field(Title_img),
         Field(pageView), Field(pageControl), Field(Vp), Method(OnClick));

}  // namespace sprout
