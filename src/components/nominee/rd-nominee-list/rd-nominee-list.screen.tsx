import { baseService } from "@/framework/base-models/service-base";
import { nomineeList } from "../nominee-list";

export default nomineeList({
  component: "rd-nominee-list",
  read: () => baseService.fetch({ url: "accounts/deposit?module=RD" }),
  type: "TRD",
  module: "RD",
});
