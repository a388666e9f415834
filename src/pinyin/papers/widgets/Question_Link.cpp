// A test question with a row of pictures and a row of cards. The child draws lines from pictures to cards or
// the other way round.
#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/draw/Line.h"
#include "pinyin/papers/widgets/Placing.h"
#include "pinyin/papers/widgets/QuestionWidget.h"

namespace sprout {

// A stored link always has both ends and a line, and each picture or card belongs to at most one
// link: Press removes the old link of the touched end, and Counterpart refuses ends that are
// already linked. The removal code relies on this when it looks up a link by only one of its ends.
// m_PlayerAnswer holds one answer per stored link and changes together with m_LinkGroupList.
class Question_Link : public QuestionWidget {
  struct LinkGroup {
    Ref<SubQuestion_Link> subQuestion;
    Ref<Word_Link> word;
    Ref<Line> line;

    // Reads both ends, so both must be set. That holds for the links in m_LinkGroupList, but not
    // for `drawn` while the child is still drawing.
    bool Has(const Object* end) const { return subQuestion->object == end || word->object == end; }
  };

  void InitQuestion() override;
  bool Press(Object& hit) override;
  void OnTouchMoved(Vec2 point) override;
  void Release(Vec2 point) override;
  // Returns the picture or card under the finger where the drawn line may end; null if there is none.
  Object* Counterpart() const;
  void Unlink(const Object* end);
  void InitTrueAnswer();
  void UpdateLinkGroupList(LinkGroup linkGroup, bool isClear);
  void SavePlayerAnswer(const LinkGroup& linkGroup);
  void RemovePlayerAnswer(const LinkGroup& linkGroup);
  // Converts the position of the end's dot to the local space of the question, because the line is
  // a child of the question.
  Vec2 LinePoint(const Object& end) const { return object->ToLocal(end.Child("LineDot")->Position()); }

  std::vector<Ref<SubQuestion_Link>> m_SubQuestionList;
  std::vector<Ref<Word_Link>> m_WordList;
  std::vector<LinkGroup> m_LinkGroupList;
  LinkGroup drawn;  // the line that the child is drawing; its second end is still empty
};

DESCRIBE(Question_Link);

void Question_Link::InitQuestion() {
  m_SubQuestionList = AddSubQuestions<SubQuestion_Link>("Prefabs/Test/Question-Link/SubQuestion");
  m_WordList = AddWords<Word_Link>("Prefabs/Test/Question-Link/Word");
  InitTrueAnswer();

  // Shuffles copies, so that the member lists stay in the order of creation.
  auto subs = m_SubQuestionList;
  auto words = m_WordList;
  SwapShuffle(subs);
  // Records where each picture stands in the shuffled row: if the pictures with indexes 2, 0, 1
  // come out in that order, they get randomIndex 0, 1 and 2.
  for (int place = 0; auto& sub : subs)
    m_Information->FindSubQuestion(sub->SubQuestionIndex())->randomIndex = place++;
  LayOut(subs, "SubLayoutLocation", 6);
  SwapShuffle(words);
  LayOut(words, "WordLayoutLocation", 6);
}

void Question_Link::InitTrueAnswer() {
  for (auto& sub : m_SubQuestionList)
    for (auto& word : m_WordList)
      if (word->info.subQuestionIndex == sub->SubQuestionIndex()) m_TrueAnswer.push_back(TrueAnswer(*word));
}

bool Question_Link::Press(Object& hit) {
  // Replaces the whole struct, which also clears the line and the other end left over from the
  // previous drawing. Get gives null for the kind that was not hit, and the other methods tell
  // from this which end is missing.
  drawn = {.subQuestion = hit.Get<SubQuestion_Link>(), .word = hit.Get<Word_Link>()};
  if (drawn.subQuestion) drawn.subQuestion->OnTouchBegan();
  else if (drawn.word) drawn.word->OnTouchBegan();
  else return false;

  // Touching a linked end takes its old link and answer away at once, even if the new line then
  // ends nowhere.
  Unlink(&hit);
  // Makes the line a child of the question, so that it moves along when the question slides out.
  drawn.line = Create("Prefabs/Test/Question-Link/Line", object)->Get<Line>();
  // This first point stays at the touched end; OnTouchMoved only sets point 1.
  drawn.line->AddPoint(LinePoint(hit));
  return true;
}

void Question_Link::Unlink(const Object* end) {
  auto old = std::ranges::find_if(m_LinkGroupList, [&](const LinkGroup& link) { return link.Has(end); });
  if (old != m_LinkGroupList.end()) UpdateLinkGroupList(*old, true);
}

Object* Question_Link::Counterpart() const {
  Object* hit = HitTest();
  // A line from a card needs a picture, and a line from a picture needs a card. Two pictures or
  // two cards can't be joined.
  if (!hit || !(drawn.word ? hit->Get<SubQuestion_Link>() != nullptr : hit->Get<Word_Link>() != nullptr))
    return nullptr;
  return std::ranges::any_of(m_LinkGroupList, [&](const LinkGroup& link) { return link.Has(hit); }) ? nullptr
                                                                                                    : hit;
}

void Question_Link::OnTouchMoved(Vec2 point) {
  Object* end = Counterpart();
  drawn.line->SetPoint(1, end ? LinePoint(*end) : object->ToLocal(point));
}

void Question_Link::Release(Vec2) {
  // Must run before `drawn` is filled in below, because Counterpart looks at drawn.word to decide
  // which kind of end is still missing.
  Object* end = Counterpart();
  if (drawn.word) drawn.word->OnTouchEnded();
  else drawn.subQuestion->OnTouchEnded();
  if (!end) return Destroy(drawn.line->object);

  if (drawn.word) drawn.subQuestion = end->Get<SubQuestion_Link>();
  else drawn.word = end->Get<Word_Link>();
  UpdateLinkGroupList(drawn, false);
  PlayTouchEffect();
  // Counts links, right or wrong. As a picture can't have two links, four pictures are complete
  // with the fourth link.
  CheckComplete(m_LinkGroupList.size() >= m_SubQuestionList.size());
}

// Takes the link by value, because Unlink passes an element of m_LinkGroupList. A reference would
// no longer be valid after erase_if, while the line and the answer still have to be removed.
void Question_Link::UpdateLinkGroupList(LinkGroup linkGroup, bool isClear) {
  if (!isClear) {
    m_LinkGroupList.push_back(linkGroup);
    return SavePlayerAnswer(linkGroup);
  }
  std::erase_if(m_LinkGroupList, [&](const LinkGroup& link) { return link.word == linkGroup.word; });
  Destroy(linkGroup.line->object);
  RemovePlayerAnswer(linkGroup);
}

void Question_Link::SavePlayerAnswer(const LinkGroup& linkGroup) {
  m_PlayerAnswer.push_back(GivenAnswer(linkGroup.subQuestion->SubQuestionIndex(), *linkGroup.word));
}

// Finds the answer by the index of the picture, which is enough as long as no two pictures share
// an index.
void Question_Link::RemovePlayerAnswer(const LinkGroup& linkGroup) {
  const int index = linkGroup.subQuestion->SubQuestionIndex();
  std::erase_if(m_PlayerAnswer, [index](const Answer& answer) { return answer.SubQuestionIndex == index; });
}

}  // namespace sprout
