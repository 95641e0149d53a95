import { IconTargetArrow } from "@tabler/icons-react";
import { Picture } from "@/framework/elements/api/display/picture";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

interface Params {
  /** The key of the card's title, and its picture. A dashboard's layout can contain both. */
  data: { card_text?: string; image?: string };
}

const titles: Record<string, string | undefined> = nls;

/** For dashboards of the bank's staff: leads to the categories of goals. */
export default screen(
  ({ params: { data } }: ComponentParams<Params>) => data,
  ({ card_text: name = "goal-category", image }) => (
    <ScreenCard
      title={titles[`${name}_title`] ?? name}
      icon={image ? <Picture path={image} /> : <IconTargetArrow aria-hidden />}
      to="goal-category-list"
    />
  ),
);
