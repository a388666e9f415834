#pragma once
// Packages of mathematics that belong to no level's lesson. The tests' packages have the same record.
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
