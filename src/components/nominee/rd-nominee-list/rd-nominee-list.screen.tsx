import { baseService } from "@/base-models/service-base";
import { nomineeList } from "../nominee-list";

export default nomineeList({
  read: () => baseService.fetch({ url: "accounts/deposit?module=RD" }),
  type: "TRD",
  module: "RD",
});
