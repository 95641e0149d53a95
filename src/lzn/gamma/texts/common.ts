/*
 * Takes the beta texts, but puts its own `application-documents` group in place of any group of
 * that name.
 */
import beta from "@/lzn/beta/texts/common";

export default { ...beta, "application-documents": { documentIns4: "Supported file types are - .JPEG, .PNG, .DOC." } };
