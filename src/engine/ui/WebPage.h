#pragma once
// A web page without scripts, as the agreements and guides are. It lies in a scroll view and is as high as
// its text; links lead to other pages in the same place.
#include "engine/core/Event.h"
#include "engine/draw/Visual.h"
#include "engine/ui/Pointer.h"

namespace sprout {

class WebPage : public Visual, public PointerTarget {
 public:
  WebPage();
  ~WebPage() override;
  void Load(std::string url);
  void ShowHtml(std::string html, std::string url = {});  // relative addresses in it start from the url
  const std::string& Url() const { return url; }
  const std::string& Title() const { return title; }
  bool GoBack();  // to the page on which a link was tapped; false when there is none

  Event<int> finished;         // with the server's status, 0 when there was no answer
  Event<std::string> message;  // a link that is no web address was tapped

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
  int loading = 0;  // number of the page that is being fetched; answers for earlier ones are dropped
  float width = 0;
};

}  // namespace sprout
