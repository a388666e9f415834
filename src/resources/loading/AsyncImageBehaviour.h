#pragma once
// Pictures that the back ends name by address: fetched once, then kept as PNG files on this device.
#include <deque>
#include <functional>
#include <string>
#include <unordered_map>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Image.h"

namespace sprout {

using PictureCallback = std::function<void(Asset<Picture>)>;

class AsyncImageBehaviour : public Component {
 public:
  static AsyncImageBehaviour* Instance();  // made at its first use; survives scene changes
  static AsyncImageBehaviour* GetInstance() { return Instance(); }

  bool Init();                       // creates the folder
  virtual std::string path() const;  // of the sub-app in use, ends with "/"
  std::string GetFileName(const std::string& url) const;

  // Until the picture is there, the image shows the built-in one of that name, if any. A later call for the
  // same image wins.
  void SetImage(std::string url, Image* image, std::string placeholderName = {});
  // The two ways of SetImage; without a file's name it is that of the address in the folder.
  void DownloadImage(std::string url, Image* image, std::string file = {});
  void LoadLocalImage(std::string url, Image* image, std::string file = {});
  // Hand over what the address shows, or nothing when it has none. When it cannot be had, the callback of
  // SetImageBlock does not come; that of the others gets nothing.
  void SetImageBlock(std::string url, PictureCallback callback);
  void GetTexture2D(std::string url, PictureCallback callback);  // keeps no new files
  void LoadSprite(std::string path, PictureCallback callback);   // a file of the data folder

 protected:
  virtual bool IsPinyin() const { return false; }  // SetImageBlock tells of failures; the log is quieter
  static AsyncImageBehaviour* Make(const char* type);
  template <class T>
  static T* Only(const char* type) {  // made at its first use
    static Ref<T> one;
    if (!one) one = dynamic_cast<T*>(Make(type));
    return one;
  }

 private:
  PictureCallback ShowOn(Image* image, const std::string& url);
  void Fetch(std::string url, bool keep, PictureCallback then);
  void FetchFromNetwork(std::string url, std::string file, PictureCallback then);
  void SendNext();

  static constexpr int AtOnce = 5;  // requests; a grid of pictures leaves the line to others
  int running = 0;
  std::deque<Action> waiting;
  std::unordered_map<std::string, std::weak_ptr<Picture>> shown;  // by file, while in use
  std::unordered_map<const Image*, std::string> wanted;           // the address last asked for
};

// The pinyin application's, with its own folder.
class AsyncImageBehaviourSpell : public AsyncImageBehaviour {
 public:
  static AsyncImageBehaviourSpell* Instance();
  static AsyncImageBehaviourSpell* GetInstance() { return Instance(); }
  static void DestroyInstance();
  std::string path() const override;

 protected:
  bool IsPinyin() const override { return true; }
};

}  // namespace sprout
