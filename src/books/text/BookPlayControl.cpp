#include "books/text/BookPlayControl.h"

#include "books/shelf/PicBookIndex.h"
#include "books/shelf/PicBookState.h"
#include "books/shelf/ReaderParts.h"
#include "engine/device/HostDevice.h"
#include "engine/draw/Camera.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "resources/kit/CGNetRequestQueue.h"
#include "resources/kit/CGObject.h"
#include "ui/ByShape.h"

namespace sprout {
namespace CCHuiben {

static constexpr double PauseBeforeTurn = 1.5;

static Awaited<std::string> ReadQueued(const char* key, std::string file) {
  Awaited<std::string> text;
  CGObject::NetRequest(key, {.web = {.url = std::move(file)},
                             .web_callback_content = [text](const WebReply& reply) { text(reply.body); }});
  return text;
}

void BookPlayControl::Start() {
  bookId = Preferences::GetInt(PicBookKeys::Book);
  rootPath = PicBookFolder(bookId);
  autoPageOn = ReaderParts::IsAutoPageOn();
  autoPageObj->picture = autoPageImg.at(autoPageOn ? 0 : 1);
  left_obj->SetActive(false);
  ClearText();
  CoverScreen(BookPlayAlbum::album);
  pageText->text = BookPlayAlbum::title_content;
  StartTask(Open());
}

// Shows a page's picture as the background. On wide screens it is enlarged to fill the width.
void BookPlayControl::CoverScreen(const Asset<Picture>& picture) {
  bg->picture = picture;
  const float width = bg->DrawnSize().x, seen = 2 * Camera::Main()->size * MainCameraAspect();
  if (width > 0) bg->object->SetLocalScale(std::max(1.f, seen / width));
}

Task BookPlayControl::Open() {
  files = std::make_shared<ExtractedFiles>();
  Awaited<Result<void>> extraction;
  Work([files = files, folder = rootPath] { return files->Extract(folder); }, extraction);
  const Result<void> extracted = co_await extraction;
  if (!extracted) co_return ReaderParts::GiveUp(bookId, extracted.error());

  // Tells the child if the device is offline. The book's files are read through a queue that waits for a
  // network, and the child couldn't know why nothing happens.
  offlineHint->object->SetActive(HostDevice::Get().Network() == Reachability::None);
  const auto data = ReadQueued("data", ExtractedFiles::FileOf(rootPath, TextsFile));
  const auto setting = ReadQueued("setting", ExtractedFiles::FileOf(rootPath, SettingFile));
  const std::string texts = co_await data;
  const std::string names = co_await setting;
  Result<TextBook> parsed = TextBook::Parse(texts, names);
  if (!parsed) co_return ReaderParts::GiveUp(bookId, parsed.error());
  player->model = std::move(parsed->model);
  server = std::move(parsed->server);
  images->sprites.resize(server.GetLength());
  images->clips.resize(server.GetLength());
  Init();
  initPanel->SetActive(false);
}

void BookPlayControl::Init() {
  isOpen = true;
  StartTask(ReadCover(PauseBeforeTurn));
}

void BookPlayControl::LoadPage(int index) {
  struct Page {
    Asset<Picture> sprite;
    Asset<Clip> clip;
  };
  if (index > LastIndex() || !isLoaded.try_emplace(index).second) return;
  const auto read = [picture = ExtractedFiles::FileOf(rootPath, server.GetPng(index) + ".jpg"),
                     sound = ExtractedFiles::FileOf(rootPath, server.GetAduio(index) + ".mp3"), index] {
    Page page{PicBookIndex::ReadPicture(picture, std::to_string(index)), {}};
    if (auto bytes = ReadFile(sound)) page.clip = Clip::Decode(std::move(*bytes), sound).ValueOr({});
    return page;
  };
  Work(read, [self = Ref(this), index](Page page) {
    if (!self || !self->isLoaded.contains(index)) return;
    self->images->sprites[index] = std::move(page.sprite);
    self->images->clips[index] = std::move(page.clip);
    self->isLoaded[index] = true;
  });
}

// Shows the picture of the current page and loads its narration.
Task BookPlayControl::ShowPicture() {
  audioPlayer->Stop();
  doneCurrent = false;
  left_obj->SetActive(current_index > 0);
  for (int index = 0; index <= LastIndex(); ++index) {
    if (index == current_index || index == current_index + 1 || !isLoaded.erase(index)) continue;
    images->sprites[index] = nullptr;
    images->clips[index] = nullptr;
  }
  LoadPage(current_index);
  LoadPage(current_index + 1);
  while (!isLoaded[current_index]) co_await NextFrame{};
  CoverScreen(images->sprites[current_index]);
  audioPlayer->clip = images->clips[current_index];
}

void BookPlayControl::ClearText() {
  typewriter->CompleteOutput();
  typewriter->OutCompleteCallback = nullptr;
  typewriter->CleanText();
  content->text = "";
  content->object->Child("card")->SetActive(false);
}

Task BookPlayControl::TurnLater() {
  co_await Seconds{PauseBeforeTurn};
  ClickNextPage();
}

Task BookPlayControl::ReadCover(double pauseBeforeTurn) {
  ClearText();
  pageText->text = "1/" + player->model.GetPageCount();
  co_await ShowPicture();
  if (audioPlayer->clip) audioPlayer->Play();
  co_await Seconds{LengthOf(audioPlayer->clip)};
  doneCurrent = !autoPageOn;
  if (doneCurrent) co_return;
  co_await Seconds{pauseBeforeTurn};
  ShowNextPage();
}

Task BookPlayControl::ReadPage(bool endsBook) {
  const JsonData& data = player->model.datas[current_index - 1];
  typewriter->OutputSpeed = data.GetFadeSpeed();
  ClearText();
  pageText->text = data.belong_page + "/" + player->model.GetPageCount();
  co_await ShowPicture();
  content->object->SetAnchoredPosition(data.GetRectTransformPos());
  content->object->SetSize(data.GetRectTransformSizeDelta());
  content->text = (data.NeedTwoSpacing() ? "　　" : "") + data.text;
  content->size = float(data.GetFontSize());
  content->object->Child("card")->SetActive(!data.text.empty());

  co_await Seconds{1};
  typewriter->OutPut();
  typewriter->OutCompleteCallback = [this, endsBook] { OnRevealed(endsBook); };
  if (data.NeedTwoSpacing()) co_await Seconds{0.5};
  if (audioPlayer->clip) audioPlayer->Play();
  if (content->CharacterCount() > 0) co_return;
  // Pages without text end with their narration; other pages end when all of their text has appeared.
  co_await Seconds{LengthOf(audioPlayer->clip)};
  OnRevealed(endsBook);
}

void BookPlayControl::OnRevealed(bool endsBook) {
  if (autoPageOn || endsBook) StartTask(TurnLater());
  else doneCurrent = wasSwitched;
}

void BookPlayControl::ShowNextPage() {
  if (current_index >= LastIndex()) return ShowOver();
  ++current_index;
  StartTask(ReadPage(current_index == LastIndex()));
}

void BookPlayControl::ClickNextPage() {
  if (!isOpen || isOver) return;
  StopTasks();
  ShowNextPage();
}

void BookPlayControl::ClickPreviousPage() {
  if (current_index == 0 || isOver) return;
  StopTasks();
  --current_index;
  right_obj->SetActive(true);
  StartTask(current_index == 0 ? ReadCover(0) : ReadPage(false));
}

void BookPlayControl::ClickAutoPage() {
  if (doneCurrent) ClickNextPage();
  wasSwitched = true;
  autoPageOn = !autoPageOn;
  autoPageObj->picture = autoPageImg.at(autoPageOn ? 0 : 1);
  ReaderParts::StoreAutoPage(autoPageOn);
}

void BookPlayControl::OnClickBack(bool value) { ReaderParts::ShowBackPanel(value, standstill); }

void BookPlayControl::ShowOver() {
  if (std::exchange(isOver, true)) return;
  typewriter->OutCompleteCallback = nullptr;
  typewriter->CompleteOutput();
  audioPlayer->Pause();
  backOption->SetActive(false);
  ReaderParts::ShowEndPanel(overImg, huiben_watchOver, completed_lesson_mp3);
  ApplicationUtil::SetGoldNumTemp(ApplicationUtil::GoldTypeChineseBookRead, 5, bookId);
}

void BookPlayControl::OnClickConfirm() {
  BookPlayAlbum::album = nullptr;
  ReaderParts::GoToShelf();
}

void BookPlayControl::Replay() { CGObject::LoadScene("BookPlayScenev3"); }

}  // namespace CCHuiben

using CCHuiben::BookPlayControl, CCHuiben::BookPlayData, CCHuiben::ImagesList;
DESCRIBE(BookPlayData);
DESCRIBE(ImagesList);
DESCRIBE(BookPlayControl, Field(typewriter), Field(player), Field(images), Field(bg), Field(content),
         Field(current_index), Field(pageText), Field(offlineHint), Field(autoPageImg), Field(autoPageObj),
         Field(audioPlayer), Field(left_obj), Field(right_obj), Field(overImg), Field(initPanel),
         Field(backOption), Field(completed_lesson_mp3), Field(huiben_watchOver), Field(autoPageOn),
         Method(ClickNextPage), Method(ClickPreviousPage), Method(ClickAutoPage), Method(OnClickBack),
         Method(OnClickConfirm), Method(Replay));

}  // namespace sprout
