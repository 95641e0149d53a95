import { reading } from "@/framework/elements/api/calls/reading";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchUpcoming, Upcoming } from "../upcoming";
import { nls } from "../upcoming.texts";

/** The transfers and payments that are still to come. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    instructions: reading(fetchUpcoming),
    opened() {
      dashboard.headerName = nls.upcomingTnPDetails.labels.header;
      this.instructions.read();
    },
  }),
  ({ instructions }) => <Upcoming instructions={instructions} />,
);
