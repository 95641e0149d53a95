import { Button, Group } from "@mantine/core";
import { format } from "@/framework/base-models/formatters";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import { nls } from "./texts";

interface Params {
  /** What the catalogue hands on. */
  sessionStorageData?: { productDescription?: string };
}

const productBase = ({ params, dashboard }: ComponentParams<Params>) => ({
  product: params.sessionStorageData?.productDescription,
  opened() {
    dashboard.headerName = nls.heading;
  },
});

/** Where a product that was chosen in the catalogue is applied for. */
export default fromAddress(
  { context: /\w+/ },
  screen(productBase, ({ product }, dashboard) => (
    <EmptyState title={product ? format(nls.chosen, { product }) : nls.heading} text={nls.notYet}>
      <Group justify="center">
        <Button onClick={() => dashboard.loadComponent("locator")}>{nls.branches}</Button>
        <Button variant="default" onClick={() => dashboard.loadComponent("bank-products")}>
          {nls.back}
        </Button>
      </Group>
    </EmptyState>
  )),
  true,
);
