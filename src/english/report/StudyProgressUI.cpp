// The overview of the English study report: the present unit, and what was learned, heard and spoken.
#include "accounts/Membership.h"
#include "engine/text/Text.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "english/report/StudyDal.h"
#include "ui/GameManager.h"

namespace sprout {

class StudyProgressUI : public Component {
 public:
  void Start() override {
    StudyDal::GetList([self = Ref(this)](const ApiModelInfo<StudyInfo>& info) {
      if (!self) return;
      if (info) self->Show(info.Data);
      else GameManager::Instance().ShowMsg("数据加载失败： " + info.ErrMsg);
      GameManager::Instance().HideLoading();
    });
    if (!EnglishMembership.EnNickname().empty()) nickname->text = EnglishMembership.EnNickname();
    ShowUnit(EnglishStudyProgressService::getInstance().GetCurrentStudy());
  }

 private:
  DESCRIBED;

  static void ShowCounts(Object* kind, const StudyInfo::Counts& counts) {
    kind->Child("total")->Get<Text>()->text = std::to_string(counts.total);
    kind->Child("good")->Get<Text>()->text = fmt::format("{}个", counts.good);
    kind->Child("bad")->Get<Text>()->text = fmt::format("{}个", counts.bad);
  }

  void Show(const StudyInfo& info) {
    Word->text = fmt::format("{}个", info.Word);
    Sentence->text = fmt::format("{}个", info.Sentence);
    ShowCounts(Listen_word, info.Listen_word);
    ShowCounts(Listen_sentence, info.Listen_sentence);
    ShowCounts(Read_word, info.Read_word);
    ShowCounts(Read_sentence, info.Read_sentence);
  }

  void ShowUnit(const EnglishStudyProgressInfo& unit) {
    unitTitle->text = fmt::format("Unit{}", unit.LevelId);
    Part0_Select->SetActive(unit.Game != 0);
    Part1_Select->SetActive(unit.Book != 0);
    Part2_Select->SetActive(unit.Assessment != 0);
    finishText->SetActive(unit.Game != 0 && unit.Book != 0 && unit.Assessment != 0);
  }

  Ref<Text> nickname, Word, Sentence, unitTitle;
  Ref<Object> Listen_word, Listen_sentence, Read_word, Read_sentence;  // each with "total", "good" and "bad"
  Ref<Object> Part0_Select, Part1_Select, Part2_Select, finishText;
};

DESCRIBE(StudyProgressUI, Field(nickname), Field(Word), Field(Sentence), Field(unitTitle), Field(Listen_word),
         Field(Listen_sentence), Field(Read_word), Field(Read_sentence), Field(Part0_Select),
         Field(Part1_Select), Field(Part2_Select), Field(finishText));

}  // namespace sprout
