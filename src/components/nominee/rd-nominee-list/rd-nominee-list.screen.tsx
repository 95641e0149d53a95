import { baseService } from "@/framework/base-models/service-base";
import { nomineeList } from "../nominee-list";

export default nomineeList({
  component: "rd-nominee-list",
  read: () => baseService.fetch({ url: "accounts/deposit?module=RD", throttle: false }),
  type: "TRD",
  module: "RD",
});
