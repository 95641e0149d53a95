import { Card } from "@/framework/elements/api/display/card";
import { FilmStrip } from "@/framework/elements/api/display/film-strip";
import { wayTo } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** The kinds of loans that can be applied for. */
export default screen(
  () => ({}),
  (_, dashboard) => {
    const apply = wayTo(dashboard, "apply-loans");
    return (
      <FilmStrip label={nls.filmstripText}>
        <Card title={nls.business} description={nls.offer} linkText={apply && nls.proceed} onClick={apply} />
      </FilmStrip>
    );
  },
  { heading: nls.header },
);
