#include "host/DeviceSharing.h"

#include "engine/core/Clock.h"
#include "engine/core/Workers.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "platform/DataConverter.h"
#include "ui/Say.h"

namespace sprout {
namespace {

using Arguments = std::span<const Value>;

std::string TextAt(Arguments arguments, size_t index) {
  return index < arguments.size() ? DataConverter::ToString(arguments[index]) : "";
}

void Keep(const std::string& what, const char* name, std::function<Result<void>(const std::string&)> write,
          Action read = {}) {
  const std::string path =
      Paths::Join(Folders::Data(), "Shared/" + Clock::Text(Clock::Unix(), "%Y%m%d-%H%M%S-") + name);
  Work([path, write] { return bool(write(path)); },
       [path, what, read](bool isKept) {
         ShowMsg(isKept ? "这台电脑不能分享，" + what + "已保存到：\n" + path : what + "没能保存。", read);
       });
}

void KeepPictureOf(Arguments arguments, Action read = {}) {
  Keep(
      "图片", "picture.png",
      [from = TextAt(arguments, 0)](const std::string& to) { return CopyFile(from, to); }, std::move(read));
}

Value KeepPicture(Arguments arguments) {
  KeepPictureOf(arguments);
  return {};
}

// Saves the picture of a trophy that the child wanted to share from the pinyin sub-app. Always reports that
// sharing has failed, because nobody has received the picture.
Value KeepCup(Arguments arguments) {
  KeepPictureOf(arguments, [] { SendToObject("ShareCanvas", "ShareFailCallBack", ""); });
  return {};
}

// Saves what the user wanted to share. If the first argument is "2", the second one is the path of a picture.
// Otherwise the arguments are the kind, the URL, the title and the description of a link.
Value KeepLinkOrPicture(Arguments arguments) {
  if (TextAt(arguments, 0) == "2") return KeepPicture(arguments.subspan(1));
  const std::string words =
      fmt::format("{}\n{}\n{}\n", TextAt(arguments, 2), TextAt(arguments, 3), TextAt(arguments, 1));
  Keep("链接", "link.txt", [words](const std::string& to) { return WriteFile(to, words); });
  return {};
}

Value No(Arguments) { return false; }

constexpr std::pair<const char*, Value (*)(Arguments)> Answers[] = {{"weChatShare", KeepLinkOrPicture},
                                                                    {"qqShare", KeepLinkOrPicture},
                                                                    {"shareImageToQQ", KeepCup},
                                                                    {"shareImageToQQZone", KeepCup},
                                                                    {"ShowShareWxFriend", KeepCup},
                                                                    {"ShowShareWxCircle", KeepCup},
                                                                    {"IsInstalled", No}};

}  // namespace

void AddSharingAnswers(Record& answers) {
  for (auto& [method, answer] : Answers)
    if (!answers.Find(method)) answers[method] = Value::Function(answer);
}

}  // namespace sprout
