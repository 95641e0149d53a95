/*
 * Puts the help texts about searching into paragraphs. The part about creating a structure depends
 * on `canOpen`, so users who can't open that screen see neither its explanation nor its link. The
 * link loads the screen through the dashboard.
 */
import { Anchor } from "@mantine/core";
import { nls } from "@/components/virtual-account/virtual-structure-search.texts";
import { useDashboard } from "@/framework/component";
import { canOpen } from "@/framework/elements/api/links/offered";

/** Explains how to find a structure of virtual accounts, with a link to create one. */
export default () => {
  // Called before the condition below, as a hook has to run on every render, even if the link
  // isn't shown.
  const dashboard = useDashboard();
  return (
    <>
      <p>
        <strong>{nls.searchHelpTitleOne}</strong> {nls.searchHelpTitleTwo}
      </p>
      <p>{nls.searchHelpTitleThree}</p>
      <p>{nls.searchHelpTitleFour}</p>
      {canOpen("virtual-account-structure-create") && (
        <>
          <p>
            <strong>{nls.searchHelpTitleFive}</strong> {nls.searchHelpTitleSix}
          </p>
          <Anchor component="button" type="button" onClick={() => dashboard.loadNamed("virtual-account-structure-create")}>
            {nls.createNewAccount}
          </Anchor>
          <p>
            <strong>{nls.searchHelpTitleSeven}</strong> {nls.searchHelpTitleEight}
          </p>
        </>
      )}
    </>
  );
};
