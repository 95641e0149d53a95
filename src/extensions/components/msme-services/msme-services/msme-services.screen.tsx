/*
 * Presents loans for small businesses and the marketplace, each with a short description and a
 * link. The first loan opens inside the app, while the others lead to addresses from `links`. An
 * entry gets no link if its screen can't be opened or its address isn't set.
 */
import { Button } from "@mantine/core";
import { links } from "@/base-models/constants/links";
import { OutsideLink } from "@/framework/elements/api/links/link-screen";
import { canOpen } from "@/framework/elements/api/links/offered";
import { OutsidePages } from "@/framework/elements/api/links/outside-pages";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

const { about } = nls;

/** These loans are all requested on the same external page. */
const loans = ["workingCapital", "termLoan", "bankGuarantee", "letterOfCredit", "packingCredit"] as const;

/**
 * Serves as the name for the `canOpen` check and for loading the screen, so the button appears for
 * the same screen that it opens.
 */
const mudra = "shishu-mudra-loan";

/** Links to loans for small businesses, and to the government's marketplace, where they can sell. */
export default screen(
  () => ({}),
  (vm, dashboard) => {
    // Passes the module and the application type along with the name.
    const apply = () => dashboard.loadNamed(mudra, { name: mudra, module: "loans", applicationType: "apply-loans" }, vm);
    return (
      <OutsidePages
        pages={[
          {
            own: true,
            about: about.shishuMudra,
            link: canOpen(mudra) && (
              <Button size="md" variant="default" onClick={apply}>
                {nls.shishuMudra}
              </Button>
            ),
          },
          ...loans.map((loan) => ({
            about: about[loan],
            link: links.businessLoans && <OutsideLink label={nls[loan]} address={links.businessLoans} />,
          })),
          { about: about.gem, link: links.governmentShop && <OutsideLink label={nls.gem} address={links.governmentShop} /> },
        ]}
      />
    );
  },
  { heading: nls.header },
);
