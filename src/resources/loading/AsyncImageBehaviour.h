#pragma once
// Shows pictures from the web. Each picture is downloaded once and then stored on the device as a PNG file.
#include <deque>
#include <functional>
#include <string>
#include <unordered_map>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Image.h"

namespace sprout {

using PictureCallback = std::function<void(Asset<Picture>)>;

// Shows a built-in picture until the picture from the web has been loaded. If there is no built-in picture
// with this name, the image component stays as it is.
void ShowPlaceholder(Image* image, const std::string& placeholderName);

class AsyncImageBehaviour : public Component {
 public:
  // Returns the only instance; it is created at the first use and survives scene changes.
  static AsyncImageBehaviour* Instance();
  static AsyncImageBehaviour* GetInstance() { return Instance(); }

  bool Init();  // creates the folder in which the pictures are stored
  // Returns the folder in which the current sub-app's pictures are stored; it ends with "/".
  virtual std::string path() const;
  std::string GetFileName(const std::string& url) const;

  // Shows a picture from the web in an image component. Until the picture is loaded, the built-in picture
  // `placeholderName` is shown. If this is called several times for the same component, the last call counts.
  void SetImage(std::string url, Image* image, std::string placeholderName = {});
  // Show a picture in an image component. DownloadImage loads it from the web, LoadLocalImage from its stored
  // file. If `file` is empty, the file name is derived from the URL.
  void DownloadImage(std::string url, Image* image, std::string file = {});
  void LoadLocalImage(std::string url, Image* image, std::string file = {});
  // Load a picture and pass it to `callback`. If `url` is empty, `callback` receives null. If the picture
  // can't be loaded, GetTexture2D and LoadSprite pass null, but SetImageBlock doesn't call `callback`.
  void SetImageBlock(std::string url, PictureCallback callback);
  // Loads a picture from the web without storing it.
  void GetTexture2D(std::string url, PictureCallback callback);
  // Loads a picture from a file below the data folder.
  void LoadSprite(std::string path, PictureCallback callback);

 protected:
  // True for the variant of the pinyin sub-app. It calls the callback of SetImageBlock after failures, too,
  // and logs less.
  virtual bool IsPinyin() const { return false; }
  static AsyncImageBehaviour* Make(const char* type);
  // Returns the only instance of the type T, which is created at the first use.
  template <class T>
  static T* Only(const char* type) {
    static Ref<T> one;
    if (!one) one = dynamic_cast<T*>(Make(type));
    return one;
  }

 private:
  PictureCallback ShowOn(Image* image, const std::string& url);
  void Fetch(std::string url, bool keep, PictureCallback then);
  void FetchFromNetwork(std::string url, std::string file, PictureCallback then);
  void SendNext();

  // The greatest number of pictures that are downloaded at the same time. More would block other requests.
  static constexpr int AtOnce = 5;
  int running = 0;
  std::deque<Action> waiting;
  // The pictures that are shown at the moment, by their file names.
  std::unordered_map<std::string, std::weak_ptr<Picture>> shown;
  // For each image component, the URL that was last requested.
  std::unordered_map<const Image*, std::string> wanted;
};

// The variant for the pinyin sub-app, which stores its pictures in another folder.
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
