import { reading } from "@/base-models/calls/reading";
import { screen } from "@/framework/screen";
import { fetchUpcoming, Upcoming } from "../upcoming";
import { nls } from "../upcoming.texts";

/** Upcoming transfers and bill payments. */
export default screen(
  () => ({
    instructions: reading(fetchUpcoming),
  }),
  ({ instructions }) => <Upcoming instructions={instructions} />,
  { heading: nls.upcomingTnPDetails.labels.header, reads: "instructions" },
);
