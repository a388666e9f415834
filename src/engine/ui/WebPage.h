#pragma once
// Shows a web page without scripts, such as agreements and guides. It belongs in a scroll view and is as high
// as its text. When a link is tapped, its page replaces the current one.
#include "engine/core/Event.h"
#include "engine/draw/Visual.h"
#include "engine/ui/Pointer.h"

namespace sprout {

class WebPage : public Visual, public PointerTarget {
 public:
  WebPage();
  ~WebPage() override;
  void Load(std::string url);
  // Shows a page that is given as HTML. `url` is the base for its relative addresses.
  void ShowHtml(std::string html, std::string url = {});
  const std::string& Url() const { return url; }
  const std::string& Title() const { return title; }
  bool GoBack();  // returns to the previous page; false if there is none

  // Raised when a page has loaded, with the HTTP status, or with 0 if there was no answer.
  Event<int> finished;
  // Raised with the link's target when a link is tapped that leads to no web page.
  Event<std::string> message;

  void Update() override;
  void Draw(Painter& painter) override;
  void OnPointerClick(const PointerEvent& event) override;

 private:
  DESCRIBED;
  struct Document;
  void Fetch(std::string address);
  void Follow(const std::string& link);
  void LayOut();
  std::string url, title, html;
  std::vector<std::string> visited;
  std::unique_ptr<Document> document;
  int loading = 0;  // the number of the latest request; answers to earlier ones are ignored
  float width = 0;
};

}  // namespace sprout
