// Parts of the pinyin home screen: the three best learners, an announcement, the picture of a gift, and the
// sparkle that appears where the child taps.
#include "accounts/Membership.h"
#include "pinyin/adverts/AdService.h"
#include "pinyin/home/Panels.h"
#include "pinyin/ranking/RankListUI.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/PreferenceKeys.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

class MainRankUI : public Component {
 public:
  void Start() override { GetRankList(); }

  void GetRankList() {
    RankDal::GetRankList(RankListTypeSpell::Follow, {}, [self = Ref(this)](const RankDal::List& ranks) {
      if (self && ranks) self->Bind(ranks.Data);
    });
  }

  void OnClickRankList() {
    auto* ranking = pinyin::OpenPanel("Prefabs/Main/PanelRank", FindObject("CanvasPopup"))->Get<RankListUI>();
    ranking->UpdateMainRankCallback = [self = Ref(this)] {
      if (self) self->UpdateMainRankCallback();
    };
  }
  // updates the three best learners after the child has followed or unfollowed somebody in the ranking
  void UpdateMainRankCallback() { GetRankList(); }

 private:
  DESCRIBED;
  void Bind(const std::vector<RankListInfo>& rankList) {
    const std::pair<Ref<Object>, Ref<Image>> places[] = {
        {rank1, rankUser1}, {rank2, rankUser2}, {rank3, rankUser3}};
    for (size_t i = 0; i < std::size(places); ++i) {
      places[i].first->SetActive(i < rankList.size());
      if (i < rankList.size())
        UserServicePinYin::DisplayPortrait(rankList[i].IsSystemAvatar, rankList[i].Avatar, places[i].second);
    }
  }

  Ref<Object> rank1, rank2, rank3;
  Ref<Image> rankUser1, rankUser2, rankUser3;
};
DESCRIBE(MainRankUI, Field(rank1), Field(rank2), Field(rank3), Field(rankUser1), Field(rankUser2),
         Field(rankUser3), Method(GetRankList), Method(OnClickRankList));

// An announcement on the pinyin home screen. It opens once its picture has been downloaded.
class MainSceneAdUI : public Component {
 public:
  void Start() override { StartTask(ShowPicture()); }

  void OnClickAd() {
    const std::string link = AppConstSpell::UserDefault_MainSceneAdLink.Get();
    if (link.empty()) return;
    pinyin::OpenInBrowser(link);
    Destroy(object);
  }
  void OnClickClose() { Destroy(object); }

 private:
  DESCRIBED;
  Task ShowPicture() {
    const std::string adImage = AppConstSpell::UserDefault_MainSceneAdImage.Get();
    if (Asset<Picture> picture = co_await AdService::DownloadAdImage(adImage)) imgAd->SetPicture(picture);
    else Destroy(object);  // closes the announcement if its picture can't be loaded
  }

  Ref<Image> imgAd;
};
DESCRIBE(MainSceneAdUI, Field(imgAd), Method(OnClickAd), Method(OnClickClose));

class MainGift : public Component {
 public:
  void Start() override {
    AsyncImageBehaviourSpell& pictures = *AsyncImageBehaviourSpell::Instance();
    const std::string url = AppConstSpell::UserDefault_GiftImage.Get();
    gift->SetActive(false);
    loading->SetActive(!FileExists(pictures.path() + pictures.GetFileName(url)));
    pictures.SetImageBlock(url, [self = Ref(this)](Asset<Picture> picture) {
      if (!self || !picture) return;
      self->imgGift->SetPicture(std::move(picture));
      self->gift->SetActive(true);
      self->loading->SetActive(false);
    });
  }
  void Update() override {
    if (loading->IsActive())
      loadingImage->SetLocalRotation(loadingImage->LocalRotation() - 200 * Time::Delta());
  }
  void OnClickClose() { Destroy(object); }

 private:
  DESCRIBED;
  Ref<Object> gift, loading, loadingImage;
  Ref<Image> imgGift;
};
DESCRIBE(MainGift, Field(gift), Field(loading), Field(loadingImage), Field(imgGift), Method(OnClickClose));

class MainBehaviour : public Component {
 public:
  void Update() override {
    if (!Pointer::WentDown() || !IsOnScenery() || GameManagerSpell::Provide().HavePopupCanvas()) return;
    audioSourceEffect->Play();
    Object* spark = Create("Prefabs/dianji");
    spark->SetPosition({Pointer::World().x, Pointer::World().y, 0});
    Destroy(spark, 0.5f);
  }

 private:
  DESCRIBED;
  // Returns whether a touch is on the background and not on a button. The map counts as background.
  bool IsOnScenery() const {
    const Object* touched = Pointer::Touched();
    if (!touched) return true;
    const Canvas* canvas = Canvas::Of(*touched);
    return !touched->GetAbove<Button>() && (!canvas || canvas->object == scenery.get());
  }

  Ref<AudioSource> audioSourceEffect;
  Ref<Object> scenery;
};
DESCRIBE(MainBehaviour, Field(audioSourceEffect), Field(scenery));

}  // namespace sprout
