import { useCall } from "@/framework/elements/api/calls/use-call";
import { Card } from "@/framework/elements/api/display/card";
import { type ComponentParams, screen } from "@/framework/screen";
import type { ProductGroup } from "@/records/products";
import { openApplication } from "../catalogue";
import { nls } from "../catalogue.texts";

const groupCard = ({ params: { data }, dashboard }: ComponentParams<{ data?: ProductGroup }>) => ({
  data,
  /** Opens the application if the product is a loan. For other products, there are several offers to choose from. */
  selectProduct: (group: ProductGroup) =>
    group.allowedProductClassName === "LOANS" ? openApplication(group) : dashboard.loadComponent("offers-panel", { group }),
});

export default screen(groupCard, ({ data, selectProduct }) => {
  const [select] = useCall(selectProduct);
  return data && <Card title={data.description} linkText={nls.knowMore} onClick={() => select(data)} />;
});
