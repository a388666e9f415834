#pragma once
// The list of mathematics packages that don't belong to a level. The packages of the quizzes use the same
// kind of record.
#include "resources/lists/ResService.h"

namespace sprout {

struct MathModuleResInfo : MathResInfo {
  void JsonMap(const Value& data) override;
};

class MathSingleResService : public MathResService<MathModuleResInfo>,
                             public Singleton<MathSingleResService> {
 public:
  MathSingleResService();
};

}  // namespace sprout
