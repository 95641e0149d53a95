import { observer } from "mobx-react-lite";
import { useArriving } from "@/framework/elements/api/fields/validation-group";
import type { Cost } from "./cost";

/** Has the form around it wait until the bank has told what the payment costs, as the balance has to suffice for that. */
export const AwaitedCost = observer(({ cost }: { cost: Cost }) => {
  useArriving(cost.busy);
  return null;
});
