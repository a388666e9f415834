// The three menus of the knowledge courses: albums, courses and stages.
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "knowledge/api/RequestBase.h"
#include "knowledge/player/CourseRules.h"
#include "knowledge/player/MainProcess.h"
#include "platform/PreferenceKey.h"
#include "resources/kit/CGObject.h"
#include "ui/Say.h"
#include "ui/lists/AutoLayoutItems.h"

namespace sprout::PicbookV2 {
namespace {

// How many alerts about the network were shown in a row.
constexpr PreferenceKey<int> NetErrorTimes{{"NET_ERROR_TIMES"}};
constexpr double MenuChange = 1.2;  // how many seconds the cards take to disappear
constexpr const char* NoCourses = "课程暂时没有准备好，请稍后再来。";

bool IsOnline() { return HostDevice::Get().Network() != Reachability::None; }

// Removes the previous sound of this name first, so that two spoken titles don't overlap when the
// child moves on quickly.
void PlayInstead(const std::string& name, Asset<Clip> clip) {
  CGObject::DestroyImmediate(name);
  CGObject::PlaySingleAudio(name, std::move(clip));
}

}  // namespace

Task MainProcess::Opening() {
  ShowLoading(true);
  if (!IsOnline()) co_await AwaitNetwork();
  // Being online ends the row of network errors, so the alert may appear again next time.
  NetErrorTimes.Set(0);
  // Loads the settings only once, although this runs at each return to the albums. The menu
  // doesn't wait for them.
  if (!server)
    StartTask(
        RequestBase::RequestSetting([this](const std::string& reply) { server = ServerModel::Read(reply); }));
  Level1Model albums;
  co_await RequestBase::RequestLevelList(
      [&](const std::string& reply) { albums = Level1Model::Read(reply); });
  co_await InitLevel1Info(std::move(albums));
}

// The counter is a stored preference, so it outlasts the reload of the scene. Starting from 0, the
// first alert answered offline makes it 1 and reloads; the second makes it 2. After that no alert
// appears, and the task just waits for the network.
Task MainProcess::AwaitNetwork() {
  if (NetErrorTimes.Get() <= 1)
    ShowNetworkAlert("检测到网络不稳定，请更换网络后，再重试", [self = Ref(this)] {
      // If the network is back, no reload is needed, because the wait below ends by itself.
      if (!self || IsOnline()) return;
      NetErrorTimes.Set(NetErrorTimes.Get() + 1);
      Scenes::Load(Scenes::ActiveName());
    });
  co_await Until{IsOnline};
}

Task MainProcess::InitLevel1Info(Level1Model albums) {
  std::vector<CardStrip::Card> cards;
  for (const Level1Data& album : albums.data)
    cards.push_back({album.album_id, album.name_image, album.name_mp3});
  // Must come before the downloads below, because SetCards stops the running ones and creates the
  // cards that they fill.
  level1->SetCards(cards, [this](Object* card) { EndingLevel1(card); });
  if (cards.empty()) {
    ShowLoading(false);
    co_return ShowMsg(NoCourses);
  }
  level1->RequestTitles(0);
  LogInfo("请求封面图片: {}", level1->Count());
  for (int i = 0; i < level1->Count(); ++i)
    level1->Download(RequestLevelPng(level1->Face(i)->Get<Image>(), albums.data[i].image));
  co_await Seconds{Time::Delta() * 3};
  // Returns to the album that was centred before. The limit matters if the list has become
  // shorter: index 5 with 4 albums becomes 3. The list isn't empty here, so the result can't be
  // negative.
  level1->Open(std::min(level1->Layout().CurrentIndex(), level1->Count() - 1), "level1_item_appear");
  co_await Until{[this] { return level1->HasTitles(); }};
  ShowLoading(false);
}

void MainProcess::EndingLevel1(Object* card) {
  const int position = card->SiblingIndex();
  // Stores the new album id and compares it with the old one. Going from album 4 to "item7"
  // discards the course titles, since the same positions now stand for other courses. Opening the
  // same album again keeps them.
  if (std::exchange(request_index, NumberOf(*card)) != NumberOf(*card)) level2->ForgetTitles();
  PlayAudio(AlbumClick);
  const Action leave = [this, position] {
    level1->PlayAnimation("level1_item_disappear", position);
    PlayDisappear();
  };
  // A card at the side first glides into the middle, and only then do the cards disappear.
  if (position == level1->Layout().CurrentIndex()) leave();
  else level1->Layout().SetIndexLerp(position, [this, leave] { CGObject::StartTask(level1, leave, 0.05); });
  PlayInstead("album_clip", level1->clips.At(position));
  backCanvas->Play("back_button_change");
  Go(OpeningLevel2(false));
}

// Opens the menu with the courses of an album. Sets `level` before it loads them, so that the back button
// already returns to the albums and doesn't leave the sub-app.
Task MainProcess::OpeningLevel2(bool keepsSelection) {
  level = Level::Level_2;
  UserHead->SetActive(false);
  blockFrame->SetActive(true);
  ShowLoading(false);
  // Lets the cards of the menu being left disappear before its carousel stops and the loading sign
  // appears. BackToItems relies on the same wait for the entries of the stages.
  co_await Seconds{MenuChange};
  blockFrame->SetActive(false);
  level1->Layout().StopWork();
  level3->object->SetActive(false);
  ShowLoading(true);
  co_await RequestBase::RequestLevel2List(
      request_index, [this](const std::string& reply) { cache_data = Level2Model::Read(reply); });
  // Stops here if the courses couldn't be loaded. The scene is then being reloaded.
  if (Scenes::IsBusy()) co_return;
  const int count = static_cast<int>(cache_data.data.size());
  if (count == 0) {
    ShowMsg(NoCourses);
    co_return BackToAlbums();
  }
  // The progress has to be there before the cards are built, because it decides which picture each
  // course gets.
  co_await RequestBase::GetAlbumProgress(
      request_index, [this](AlbumProgressModel progress) { cache_album_progress = std::move(progress); });
  // The limit covers an album that has become shorter: position 9 with 6 courses becomes 5.
  // Without a kept selection, progress of 1, 1, 0 gives position 2, and an album with all courses
  // finished starts again at 0.
  co_await InitLevel2Info(keepsSelection ? std::min(select_index, count - 1)
                                         : GetJumpIndex2(cache_album_progress, count));
}

Task MainProcess::InitLevel2Info(int centred) {
  std::vector<CardStrip::Card> cards;
  // The size is read before the card is added, so the first course becomes "item1". EndingLevel2
  // subtracts this 1 again.
  for (const Level2Data& item : cache_data.data)
    cards.push_back({int(cards.size()) + 1, item.name_image, item.name_mp3});
  level2->SetCards(cards, [this](Object* card) { EndingLevel2(card); });
  level2->RequestTitles(centred);
  for (int i = 0; i < level2->Count(); ++i) RequestLevel2Png(i);
  level2->Open(centred, "level2_item_appear");
  co_await Until{[this] { return level2->HasTitles(); }};
  ShowLoading(false);
}

// Downloads the picture on the card of a course. On devices with little memory the carousel does this itself,
// and only for cards near the middle.
void MainProcess::RequestLevel2Png(int position) {
  const Level2Data& item = cache_data.data[position];
  const int finish = FinishOf(cache_album_progress, position);
  const std::string& address = finish != 0 ? item.finish_image : item.normal_image;
  Object* face = level2->Face(position);
  face->Child("lock")->SetActive(false);
  face->Child("complete")->SetActive(finish == 1);
  // Cards are reused between albums, so without this a card would show the previous course until
  // its own picture arrives.
  face->Get<Image>()->SetPicture(defalutLevel2Img);
  if (NaiveSystemInfo::HasLittleMemory()) {
    auto* lazy = face->GetOrAdd<AutoLayoutItems>();
    lazy->url = address;
    lazy->sp = defalutLevel2Img;
    return;
  }
  // The callback holds a plain pointer to the card, so these downloads must be stopped before
  // cards are removed. SetCards does this in that order.
  level2->Download(RequestLevelPng(face->Get<Image>(), address, [face](const Picture& picture) {
    const float size = picture.width() == 612 ? 55 : 54;
    face->Child("on_select")->SetLocalScale({size, size, 1});
  }));
}

// Called in each frame. When another card has moved into the middle, shows and speaks its title, as soon as
// the title has arrived.
void MainProcess::PlayTitleAnimation(CardStrip& strip, Sound sound) {
  const int id = strip.Layout().CurrentIndex();
  const Asset<Picture> picture = strip.titles.At(id);
  // Leaves `shownTitle` unchanged while the picture is missing, so that the next frame tries
  // again.
  if (id == strip.shownTitle || !picture) return;
  strip.shownTitle = id;
  auto* title = title1->object->Get<Image>();
  title->SetPicture(picture);
  title->SetEnabled(true);
  // Keeps the height and fits the width to the picture: at height 100, a picture of 400 by 80 gets
  // the width 500.
  title->object->SetWidth(title->object->Size().y * picture->width() / picture->height());
  title1->Play("title_appear");
  if (&strip == level2.get()) strip.PlayOnSelect(id);
  PlayAudio(sound);
}

void MainProcess::EndingLevel2(Object* card) {
  if (!card) return BackToAlbums();
  level = Level::Level_3;
  // The card "item3" stands for position 2. `selected` is a copy, so it stays valid when
  // `cache_data` is loaded again.
  select_index = NumberOf(*card) - 1;
  selected = cache_data.data.at(select_index);
  PlayAudio(ItemClick);
  const bool isCentred = select_index == level2->Layout().CurrentIndex();
  if (!isCentred) level2->Layout().SetIndexLerp(select_index);
  CGObject::StartTask(
      level2,
      [this] {
        level2->PlayAnimation("level2_item_disappear", select_index);
        // The title leaves together with the cards. If the tapped card has to glide into the
        // middle, both wait 0.2 seconds for it.
        PlayDisappear();
      },
      isCentred ? 0 : 0.2);
  blockFrame->SetActive(true);
  Go(OpeningLevel3(MenuChange));
}

void MainProcess::BackToAlbums() {
  backCanvas->Play("back_button_home");
  UserHead->SetActive(true);
  level = Level::Level_1;
  level2->Layout().StopWork();
  level2->Layout().ResetPos();
  PlayDisappear();
  // Requests the album list again, so the menu is rebuilt from a new reply.
  Go(Opening());
}

// `time` is how long to wait for the cards to disappear: MenuChange after a tap on a course, 0 on
// the way back from a stage.
Task MainProcess::OpeningLevel3(double time) {
  if (time > 0) co_await Seconds{time};
  blockFrame->SetActive(false);
  level2->Layout().StopWork();
  // Plays the change of background only if it isn't in that state yet, so that returning from a
  // stage doesn't repeat it.
  if (BG->StateName() != "BG_fade_out") BG->Play("BG_fade_out");
  PlayInstead("item_clip", level2->clips.At(select_index));
  LogInfo("select_index: {}", select_index);
  auto* picture = Entry(0)->Child("img")->Get<Image>();
  picture->SetPicture(defaultLevel3Img);
  // Stops the download for the previous course, which could otherwise arrive late and replace the
  // picture of this one.
  level3Picture.Stop();
  level3Picture = StartTask(RequestLevelPng(picture, selected.zhishi_image));
  for (int i = 0; i < 3; ++i) Entry(i + 1)->Child("img")->Get<Image>()->SetPicture(uncompletePng.at(i));
  // Forgets the progress of the previous course. If no new progress arrives, this one counts as
  // not begun.
  cache_net_progress = {};
  ShowLoading(true);
  level3->object->SetActive(true);
  level3->Play("level3_item_appear");
  PlayAudio(AlbumTitle);
  co_await RequestBase::GetProgress(selected.album_id, selected.item_id,
                                    [this](ProgressModel progress) { cache_net_progress = progress; });
  // Shows the title only if it belongs to this course. After a quick tap on a card at the side,
  // the image may still hold another title.
  title1->object->Get<Image>()->SetEnabled(level2->shownTitle == select_index);
  title1->Play("title_appear");
  ShowLoading(false);
  ShowEntries(cache_net_progress.data);
}

// Child 0 of the list is the course picture, so stage `i` is entry `i + 1`. In `uncompletePng`,
// positions 0 to 2 are open stages, and 3 and 4 are the locked second and third. If only the first
// stage is finished, the entries get completePng 0, uncompletePng 1 and uncompletePng 4.
void MainProcess::ShowEntries(const ProgressData& progress) {
  for (int i = 0; i < 3; ++i) {
    const auto stage = static_cast<Stage>(i);
    const Asset<Picture>& open = uncompletePng.at(IsUnlocked(stage, progress) ? i : i + 2);
    Entry(i + 1)->Child("img")->Get<Image>()->SetPicture(IsDone(stage, progress) ? completePng.at(i) : open);
  }
}

// Passes true so that the menu of courses opens at the course that was just left, whether or not
// it is finished.
void MainProcess::BackToItems() {
  if (BG->StateName() != "BG_fade_in") BG->Play("BG_fade_in");
  level3->Play("level3_item_disappear");
  PlayDisappear();
  Go(OpeningLevel2(true));
}

}  // namespace sprout::PicbookV2
