/*
 * Combines the fields for the route and the goods, which edit the same application. Licenses
 * aren't asked for here, as `licensed` keeps its default.
 */
import { childScreen } from "@/framework/screen";
import type { LetterApplication } from "../application";
import { Route, ShippedGoods } from "./shipment";

export default childScreen<LetterApplication>((application) => (
  <>
    <Route application={application} />
    <ShippedGoods application={application} />
  </>
));
