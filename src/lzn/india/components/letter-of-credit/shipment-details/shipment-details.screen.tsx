import type { LetterApplication } from "@/components/letter-of-credit/application";
import { Route, ShippedGoods } from "@/components/letter-of-credit/shipment-details/shipment";
import { childScreen } from "@/framework/screen";

/** Goods can be imported under licenses. */
export default childScreen<LetterApplication>((application) => (
  <>
    <Route application={application} />
    <ShippedGoods application={application} licensed />
  </>
));
