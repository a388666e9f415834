#pragma once
// The base of pictures, sounds, texts and templates: they are loaded from files, shared, and have names.
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <typeindex>

#include "engine/core/Result.h"

namespace sprout {

class Resource {
 public:
  virtual ~Resource() = default;
  // The resource's name: at first that of its file without the extension, but the application may change it.
  std::string name;
  bool live = true;  // false once the resource's bundle was unloaded
};

// A shared handle to a resource. It becomes empty once the resource's bundle was unloaded.
template <class T>
class Asset {
 public:
  Asset() = default;
  Asset(std::nullptr_t) {}
  Asset(std::shared_ptr<T> held) : held(std::move(held)) {}
  T* get() const { return held && held->live ? held.get() : nullptr; }
  operator T*() const { return get(); }
  T* operator->() const { return get(); }
  T& operator*() const { return *get(); }
  const std::shared_ptr<T>& shared() const { return held; }

 private:
  std::shared_ptr<T> held;
};

// Describes a kind of resource: the file extensions in order of preference, and the decoder:
//   static constexpr std::array Endings{".png", ".jpg"};
//   static Result<std::shared_ptr<Picture>> Decode(std::string bytes, const std::string& path);
// If the type has a function DecodeLater, that is used instead.
struct ResourceKind {
  std::type_index type;
  std::span<const char* const> endings;
  Result<std::shared_ptr<Resource>> (*decode)(std::string bytes, const std::string& path);
};
template <class T>
const ResourceKind& KindOf() {
  static const ResourceKind kind{typeid(T), T::Endings, [](std::string bytes, const std::string& path) {
                                   auto made = [&] {
                                     if constexpr (requires { T::DecodeLater({}, path); })
                                       return T::DecodeLater(std::move(bytes), path);
                                     else return T::Decode(std::move(bytes), path);
                                   }();
                                   return made ? Result<std::shared_ptr<Resource>>(*made)
                                               : Result<std::shared_ptr<Resource>>(made.error());
                                 }};
  return kind;
}

// Loads a resource from the current bundle ("Assets/Resources/" + path) or else from the built-in folder;
// templates come from the built-in folder first. Case doesn't matter, and the extension may be left out. A
// loaded resource is shared. A missing one is logged once.
std::shared_ptr<Resource> LoadResource(const ResourceKind& kind, std::string_view path, bool mayMiss = false);
template <class T>
Asset<T> Load(std::string_view path) {
  return std::static_pointer_cast<T>(LoadResource(KindOf<T>(), path));
}
template <class T>
Asset<T> TryLoad(std::string_view path) {  // loads a resource that may be missing; logs nothing
  return std::static_pointer_cast<T>(LoadResource(KindOf<T>(), path, true));
}

}  // namespace sprout
