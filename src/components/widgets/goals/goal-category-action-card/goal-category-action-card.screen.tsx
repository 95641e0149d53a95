import { IconTargetArrow } from "@tabler/icons-react";
import { mayOpen } from "@/framework/component";
import { Card } from "@/framework/elements/api/display/card";
import { Picture } from "@/framework/elements/api/display/picture";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

interface Params {
  /** What the card is about, by which its title is found, and its picture: a dashboard's layout may say both. */
  data: { card_text?: string; image?: string };
}

const titles: Record<string, string | undefined> = nls;

/** On a dashboard of the bank's staff: the way to the categories of goals. */
export default screen(
  ({ params: { data } }: ComponentParams<Params>) => data,
  ({ card_text: name = "goal-category", image }, dashboard) =>
    mayOpen("goal-category-list") && (
      <Card
        title={titles[`${name}_title`] ?? name}
        icon={image ? <Picture path={image} /> : <IconTargetArrow aria-hidden />}
        onClick={() => dashboard.loadComponent("goal-category-list")}
      />
    ),
);
