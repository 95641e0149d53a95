/*
 * Shows a table of the interest rates for the product given in the parameters. Opening the screen
 * starts the reading, which fetches the rates and turns them into rows with `slabRows`. The column
 * keys `range` and `rate` are the members of those rows, so they have to change together.
 */
import { Button, Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { device } from "@/base-models/device";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchDepositRates } from "@/records/deposits";
import { nls as generic } from "@/resources/nls/generic";
import { slabRows } from "./slabs";
import { nls } from "./texts";

const texts = nls.interestslab;

/** The interest rates for a recurring deposit product, by term. Except on large screens, this is a page of its own. */
export default screen(
  ({ params, dashboard }: ComponentParams<{ productId: string }>) =>
    viewModel({
      opened() {
        // On large screens the dashboard keeps its header, and the OK button is left out as well.
        if (!device.large) dashboard.headerName = texts.header;
        this.slabs.read();
      },
      slabs: reading(async () => slabRows(await fetchDepositRates(params.productId, "RD"))),
    }),
  ({ slabs }, dashboard) => (
    <>
      <Table
        label={texts.title}
        rows={slabs}
        columns={[
          { key: "range", label: texts.tenure },
          { key: "rate", label: texts.rate },
        ]}
      />
      {!device.large && (
        <Group>
          <Button onClick={dashboard.hideDetails}>{generic.common.ok}</Button>
        </Group>
      )}
    </>
  ),
);
