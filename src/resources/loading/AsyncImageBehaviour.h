#pragma once
// Shows pictures from URLs. They are downloaded once and stored on this device as PNG files.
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
  static AsyncImageBehaviour* Instance();  // created at the first use; survives scene changes
  static AsyncImageBehaviour* GetInstance() { return Instance(); }

  bool Init();                       // creates the folder for the pictures
  virtual std::string path() const;  // the folder for the current sub-app, ending with "/"
  std::string GetFileName(const std::string& url) const;

  // Shows a picture in an image component. Until it is loaded, the built-in picture `placeholderName` is
  // shown. If the same image gets several calls, the last one counts.
  void SetImage(std::string url, Image* image, std::string placeholderName = {});
  // The two steps of SetImage: download, or load the stored file. If no file is given, its name follows from
  // the URL.
  void DownloadImage(std::string url, Image* image, std::string file = {});
  void LoadLocalImage(std::string url, Image* image, std::string file = {});
  // Pass the picture to the callback; null for an empty URL. If the picture can't be loaded, SetImageBlock
  // doesn't call back, while the others pass null.
  void SetImageBlock(std::string url, PictureCallback callback);
  void GetTexture2D(std::string url, PictureCallback callback);  // loads the picture without storing it
  void LoadSprite(std::string path, PictureCallback callback);   // loads a file of the data folder

 protected:
  // If true, SetImageBlock reports failures, too, and less is logged.
  virtual bool IsPinyin() const { return false; }
  static AsyncImageBehaviour* Make(const char* type);
  template <class T>
  static T* Only(const char* type) {  // returns the only instance, created at the first use
    static Ref<T> one;
    if (!one) one = dynamic_cast<T*>(Make(type));
    return one;
  }

 private:
  PictureCallback ShowOn(Image* image, const std::string& url);
  void Fetch(std::string url, bool keep, PictureCallback then);
  void FetchFromNetwork(std::string url, std::string file, PictureCallback then);
  void SendNext();

  // The number of parallel requests, limited so that many pictures don't block other requests.
  static constexpr int AtOnce = 5;
  int running = 0;
  std::deque<Action> waiting;
  std::unordered_map<std::string, std::weak_ptr<Picture>> shown;  // pictures in use, by file
  std::unordered_map<const Image*, std::string> wanted;  // the URL that was last requested for each image
};

// The version for pinyin, with a folder of its own.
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
