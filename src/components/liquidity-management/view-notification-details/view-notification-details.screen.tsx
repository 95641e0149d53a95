/*
 * Lists the bank's notifications about structures in the order in which fetchNotications sorts
 * them. The button below leaves the list through the dashboard's hideDetails.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { screen } from "@/framework/screen";
import { NoticeTable } from "../notice-table";
import { nls } from "../notification-details.texts";
import { fetchNotications } from "../sweeps";

export default screen(
  () => ({ notices: reading(fetchNotications) }),
  ({ notices }, dashboard) => (
    <>
      <NoticeTable rows={notices} />
      <Button variant="subtle" mt="md" onClick={dashboard.hideDetails}>
        {nls.back}
      </Button>
    </>
  ),
  { heading: nls.notifications, reads: "notices" },
);
