/**
 * The characters that each data type allows. The pattern must match the whole value. Don't correct what looks like a slip, e.g. the dot in
 * `DECIMALS`, which isn't escaped, or a range such as `,-/`: a bank may have stored values that need it.
 */
export const dataTypes = {
  ALPHANUMERIC: "[a-zA-Z0-9]*",
  ALPHANUMERIC_WITH_SPACE: "[a-zA-Z0-9 ]*",
  NUMBERS: "[0-9]*",
  DECIMALS: "^[0-9]*.[0-9]+$",
  ALPHABETS: "[a-zA-Z]*",
  ALPHABETS_WITH_SPACE: "[a-zA-Z ]*",
  ALPHABETS_WITH_SOME_SPECIAL: "[a-zA-Z-']*",
  LOWER_ALPHABETS: "[a-z]*",
  UPPER_ALPHABETS: "[A-Z]*",
  LOWER_ALPHABETS_WITH_SPACE: "[a-z ]*",
  UPPER_ALPHABETS_WITH_SPACE: "[A-Z ]*",
  ALPHANUMERIC_WITH_SOME_SPECIAL: "[a-zA-Z0-9 &:$,._?]*",
  FREE_TEXT: ".*",
  CUSTOM_TEXT: "[a-zA-Z0-9]*",
  ALPHANUMERIC_WITH_SPECIAL: "[a-zA-Z0-9 %&:,)(._'-//;]*",
  SWIFT: "[a-zA-Z0-9- +:,)(.'?/]*",
  ALPHANUMERIC_WITH_ALL_SPECIAL: "[a-zA-Z0-9- =&#*+:,)(.!$_|'`?[\\]/]*",
  SWIFT_X: "[A-Za-z0-9/\\-?:().,'+\\s\r\n]*",
  SWIFT_Y: "[A-Za-z0-9/\\-?:().,'+\\s=!\"%&*<>;]*",
  SWIFT_Z: "[A-Za-z0-9/\\-?:().,'+\\s_=!\"%&*<>;@#{\r\n]*",
  SPACE_WITH_ALL_SPECIAL: "[!\"#$'()*+.\\/:;<=>?@[\\]^_`{|}~\\\\-]*",
};

/** Data types that the bank has added, or for which it allows other characters. */
export const bankDataTypes = {
  SPACE_WITH_ALL_SPECIAL: "[!\"#%&$'()*+.\\/:;<=>?@[\\]^_`{|}~\\\\-]*",
  ALPHANUMERIC_WITH_SPACE_SOME_SPECIAL: "[a-zA-Z0-9,-/ ]*",
  ALPHANUMERIC_WITH_SPACE_COMMA_PERIOD: "[a-zA-Z0-9,. ]*",
  SPACE_WITH_ALL_SPECIAL_WITHOUT_SLASH: "[!\"#$%&'()*+.\\:;<=>?@[\\]^_`{|}~\\-]*",
  NUMBERS_CUSTOM: "^[1-9][0-9]*$",
  PANVALIDATION: "^[A-Z]{5}[0-9]{4}[A-Z]{1}",
  AADHARNUMBER: "[0-9]{12}",
  MOBILE_NUMBER: "[5-9][0-9]{9}",
  CHEQUE_NUMBER: "[0-9]{6,12}",
};
