/*
 * Runs one global task at a time that waits for a free screen, asks parents to free storage and
 * then stays silent for a while. The flag isTelling covers the whole task including the silence,
 * so further calls of TellDiskIsFull do nothing until it ends. While the storage page is open,
 * `page` keeps the screen from counting as free.
 */
#include "settings/storage/FullDisk.h"

#include "engine/core/Task.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "resources/FileUtil.h"
#include "settings/storage/StorageScreen.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

constexpr double Silence = 300;  // how long parents aren't asked again after they have answered, in seconds

bool isTelling = false;
Ref<Object> page;

bool IsScreenFree() { return !page && !Scenes::IsBusy() && !GameManager::Instance().HavePopupCanvas(); }

Task Tell() {
  // Shared, because the callbacks of the dialog set it and the task reads it.
  const auto isAnswered = std::make_shared<bool>(false);
  for (;;) {
    co_await Until{IsScreenFree};
    // The disk is checked again before each question. If there is space by now, the task ends
    // without asking and without the silence.
    if (*isAnswered || !FileUtil::IsDiskFull()) break;
    AskToFreeStorage(
        [isAnswered] {
          *isAnswered = true;
          OpenStorage();
        },
        [isAnswered] { *isAnswered = true; }, "以后再说");
    // Waits until parents have answered, or until the question has disappeared together with its scene.
    co_await Until{[isAnswered] { return *isAnswered || IsScreenFree(); }};
  }
  if (*isAnswered) co_await RealSeconds{Silence};
  isTelling = false;
}

}  // namespace

void AskToFreeStorage(Action agreed, Action declined, const char* declineCaption) {
  GameManager::Instance().ShowConfirmBox(std::string(FileUtil::DiskIsFull), std::move(agreed),
                                         std::move(declined), TextAnchor::MiddleCenter, "去清理",
                                         declineCaption);
}

void OpenStorage(Action closed) {
  // `closed` is copied, since the page is closed long after OpenStorage has returned.
  const auto open = [closed] {
    page = Create("Prefabs/Storage/Everything");
    page->GetBelow<StorageDialog>()->OnClose = [closed] {
      Destroy(page);
      if (closed) closed();
    };
  };
  GameManager::Instance().ShowParentalgate(open, closed);
}

void TellDiskIsFull() {
  if (!std::exchange(isTelling, true)) StartGlobalTask(Tell());
}

}  // namespace sprout
