/*
 * Shows a link that opens a window with the administrators' manuals, each of which opens in a new
 * tab. The list of titles and file names is fixed in the code, so a new manual needs both its file
 * and an entry here.
 */
import { Anchor } from "@mantine/core";
import { useState } from "react";
import { Modal } from "@/framework/elements/api/display/modal";
import styles from "./manuals.module.css";
import { nls } from "./texts";

/** The titles and file names of the administrators' manuals. The files are in the same folder as the pages. */
const manuals = [
  ["User Management", "BRIMORA_IB_Admin_User.pdf"],
  ["Corporate Single User Creation_No Authorization Required", "CORPORATE_SINGLE_USER_CREATION_NO_AUTHORIZATION REQUIRED.pdf"],
  ["Customer Account Setup And User Account Setup", "CUSTOMER_ACCOUNT_SETUP_AND_USER_ACCOUNTSETUP.pdf"],
  ["Mapping Pre Printed Password", "MAPPING_PREPRINTED_PASSWORD.pdf"],
  ["Application Form - Corporate IB Facility", "Application_Form_Corporate_IB_Facility.pdf"],
  [
    "Agreement Format for Corporate Customers Fund Transfer facility",
    "Agreement_Format_for_Corporate_Customers_Fund_Transfer_facility.pdf",
  ],
  [
    "Authorization Letter Format for Corporate Customer Fund Transfer facility",
    "Authorization_Letter_Format_for_Corporate_Customer_Fund_Transferfacility.pdf",
  ],
  ["Corporate IB Admin Manual Maker Checker Concept", "Corporate_IB_admin_manual_maker-checker_concept.pdf"],
] as const;

/**
 * The file names are used as relative addresses, so they must match the files exactly, including
 * capitals. encodeURI takes care of spaces: "NO_AUTHORIZATION REQUIRED.pdf" becomes
 * "NO_AUTHORIZATION%20REQUIRED.pdf". It leaves signs such as # and ? alone, so a file name mustn't
 * contain them. The file name is also the key of its list item and must be unique.
 */
export function Manuals() {
  // The window exists only while this is true, so closing it removes it from the page.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Anchor component="button" type="button" onClick={() => setOpen(true)}>
        {nls.adminManual}
      </Anchor>
      {open && (
        <Modal title={nls.adminManual} onClose={() => setOpen(false)}>
          <ul className={styles.manuals}>
            {manuals.map(([title, document]) => (
              <li key={document}>
                <Anchor href={encodeURI(document)} target="_blank" rel="noopener">
                  {title}
                </Anchor>
              </li>
            ))}
          </ul>
        </Modal>
      )}
    </>
  );
}
