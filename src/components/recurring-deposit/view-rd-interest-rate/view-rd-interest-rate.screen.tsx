import { reading } from "@/framework/elements/api/calls/reading";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchDepositRates } from "@/records/deposits";
import { slabRows } from "./slabs";
import { nls } from "./texts";

const texts = nls.interestslab;

/** What a recurring deposit of a product pays, by the time that it runs. */
export default screen(
  ({ params }: ComponentParams<{ productId: string }>) =>
    viewModel({
      slabs: reading(async () => slabRows(await fetchDepositRates(params.productId, "RD"))),
    }),
  ({ slabs }) => (
    <Table
      label={texts.title}
      rows={slabs}
      columns={[
        { key: "range", label: texts.tenure },
        { key: "rate", label: texts.rate },
      ]}
    />
  ),
  { reads: "slabs" },
);
