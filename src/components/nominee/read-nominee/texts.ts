import { bundle } from "@/framework/nls";

export const nls = bundle("read-nominee", {
  modify: "Modify",
  question: "Are you sure you want to delete {nomineeName} ?",
});
