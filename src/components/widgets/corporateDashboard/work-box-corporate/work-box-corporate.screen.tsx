/*
 * Draws a card for one kind of request, with the total, the count for each status and a link. The
 * card loads nothing itself: a click hands its parameters back to the parent's model, which shows
 * the requests.
 */
import { joinTexts } from "@/base-models/formatters";
import { Card } from "@/framework/elements/api/display/card";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/maker-work-box";

interface WorkData {
  header: string;
  workCount: { status: string; count: string | number }[];
}

interface Opener<Work> {
  /** Lists the requests that the card counts. */
  loadComponentData(workData: Work): unknown;
}

/**
 * Counts may be numbers or strings, so each is parsed before it is added: "3" and 4 give 7, where
 * + alone would join them as text. A count that doesn't start with a number makes the total NaN.
 */
const workBox = ({ params, rootModel }: ComponentParams<WorkData, Opener<WorkData>>) => ({
  workData: params,
  totalCount: params.workCount.reduce((sum, { count }) => sum + Number.parseInt(String(count), 10), 0),
  open: () => rootModel.loadComponentData(params),
});

/** The number of requests of one kind, by status. */
export default screen(workBox, ({ workData, totalCount, open }) => (
  <Card
    title={workData.header}
    count={totalCount}
    description={joinTexts(
      workData.workCount.map(({ status, count }) => `${status} ${count}`),
      " · ",
    )}
    linkText={nls.activityHeaderTitle}
    onClick={open}
  />
));
