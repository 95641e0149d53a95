import { screenOf } from "@/framework/screen";
import type { LetterApplication } from "../application";
import { Route, ShippedGoods } from "./shipment";

export default screenOf<LetterApplication>((application) => (
  <>
    <Route application={application} />
    <ShippedGoods application={application} />
  </>
));
