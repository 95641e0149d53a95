import { Button } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import type { InvestmentScheme } from "@/records/mutual-funds";
import { nls } from "./mutual-funds-global.texts";
import { Price, Rating } from "./price";
import styles from "./scheme-details-bar.module.css";

interface Props {
  scheme: InvestmentScheme;
  /** The name of the fund house, which isn't part of the scheme. */
  fundHouse?: string;
  /** Shows a button for more information. False while an order is being changed, as its scheme can't be replaced. */
  more?: boolean;
}

/** A scheme's key figures, within an order. */
export function SchemeDetailsBar({ scheme, fundHouse, more = true }: Props) {
  const dashboard = useDashboard();
  const { schemeCode, schemeName, fundRating, fundCategory, suitable, recommendation } = scheme;
  return (
    <div className={styles.bar}>
      <Rows
        rows={[
          { label: nls.schemeName, value: schemeName },
          { label: nls.latestPrice, value: <Price {...scheme} /> },
          { label: nls.fundHouse, value: fundHouse },
          { label: nls.fundCategory, value: fundCategory?.fundCategoryDesc },
          { label: nls.schemeSuitability, value: yesOrNo(suitable) },
          { label: nls.recommendedFund, value: recommendation?.recommendCode },
          { label: nls.fundRating, value: <Rating value={fundRating} /> },
        ]}
      />
      {more && (
        <Button variant="subtle" onClick={() => dashboard.openRightPanel("fund-information", { schemeCode }, schemeName)}>
          {nls.viewMore}
        </Button>
      )}
    </div>
  );
}
