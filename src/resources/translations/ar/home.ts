/*
 * Collects the Arabic texts of the public home page, one section per component. Each section is
 * checked with satisfies against the type of that component's own nls object, so a mismatch
 * surfaces when types are checked and not on the page. The imports are type-only and vanish from
 * the emitted JavaScript, which means that using these texts does not load the components' text
 * modules. A new section needs the same pair: a type import under its own alias, since the sources
 * all export the name nls, and a satisfies clause.
 */
import type { nls as calculators } from "@/components/home/calculators/texts";
import type { nls as catalogue } from "@/components/home/catalogue.texts";
import type { nls as links } from "@/components/home/company-links/texts";
import type { nls as contact } from "@/components/home/contact-us/texts";
import type { nls as goals } from "@/components/home/goals/texts";
import type { nls as loans } from "@/components/home/loan-showcase/texts";
import type { nls as landing } from "@/components/home/mobile-landing/texts";
import type { nls as offers } from "@/components/home/offers-panel/texts";
import type { nls as vehicles } from "@/components/home/search-vehicle/texts";
import type { nls as tools } from "@/components/home/tools-and-calculators/texts";
import type { Translation } from "@/resources/bundle";

/**
 * Catalogue titles are keyed by product code plus an H1, H2 or H3 suffix, and the wording differs
 * by suffix: SAVINGSH1 is just "savings" while SAVINGSH3 is "savings account". Each H3 title has a
 * matching entry in desc, so add the two together. Offers use the broader productGroups keys,
 * whose values fit the {productGroup} slot of pgOffers: CREDIT_CARD gives "عروض بطاقات الائتمان".
 * The term text puts each label before its number, so 2 years and 6 months read "السنوات: 2،
 * الأشهر: 6" and no Arabic plural has to agree with the count.
 */
export const translations = () => ({
  "product-catalogue": {
    quickHeading: "اختر من مجموعة منتجاتنا",
    products: "المنتجات",
    knowMore: "اعرف المزيد",
    contlog: "المتابعة إلى تسجيل الدخول",
    none: "لا توجد حاليًا منتجات يمكن فتحها عبر الإنترنت.",
    title: {
      SAVINGSH1: "التوفير",
      CHECKINGH1: "الحسابات الجارية",
      TERMDEPOSITH1: "الودائع لأجل",
      CREDITCARDH1: "بطاقات الائتمان",
      AUTOLOANH1: "قروض السيارات",
      PERSONALLOANH1: "القروض الشخصية",
      MORTGAGELOANIPAH1: "الموافقة المبدئية",
      MORTGAGELOANH1: "القروض العقارية",
      PAYDAYLOANH2: "سلفة الراتب",
      AUTOLOANH2: "قروض السيارات",
      SAVINGSH3: "حساب التوفير",
      CHECKINGH3: "الحساب الجاري",
      AUTOLOANH3: "قروض السيارات",
      PERSONALLOANH3: "القروض الشخصية",
    },
    desc: {
      SAVINGSH3: "احصل على فائدة مناسبة على حساب إيداع يدر عائدًا.",
      CHECKINGH3: "وصول سريع إلى معاملاتك المعتادة والمتكررة.",
      AUTOLOANH3: "قُد سيارة أحلامك بقرض منخفض الفائدة وأقساط شهرية ميسرة.",
      PERSONALLOANH3: "احصل على قرض من دون ضمان لتلبية احتياجاتك المالية الحالية.",
    },
    productGroupsHeader: {
      CASA_SAVINGS: "اكتشف منتجات التوفير لدينا",
      CASA_CHECKING: "اكتشف الحسابات الجارية لدينا",
      TERM_DEPOSITS: "اكتشف الودائع لأجل لدينا",
      CREDIT_CARD: "اكتشف بطاقات الائتمان لدينا",
      LOANS_AUTOMOBILE: "اكتشف قروض السيارات لدينا",
      LOANS_PERSONAL_LOAN: "اكتشف القروض الشخصية لدينا",
      LOANS_LOANS: "اكتشف القروض العقارية لدينا",
      LOANS_PAYDAY: "اكتشف سلف الراتب لدينا",
    },
  } satisfies Translation<typeof catalogue>,

  "offers-panel": {
    more: "المزيد",
    less: "أقل",
    pgOffers: "عروض {productGroup}",
    applyAccountOnline: "تقدم بطلب هذا الحساب عبر الإنترنت",
    currency: "العملة المسموح بها",
    applyForLoan: "انقر هنا لطلب {offer}",
    moreDetails: "انقر هنا لمزيد من التفاصيل",
    casa: {
      minimumInitialDepositAmount: "الحد الأدنى للإيداع الأول",
      minimumBalanceAmount: "الحد الأدنى للرصيد",
      checkBookAllowed: "دفتر الشيكات متاح",
      overdraftAllowed: "السحب على المكشوف متاح",
      principalOffsetAllowed: "مقاصة أصل القرض متاحة",
      facilities: "المزايا",
      atmAccess: "استخدام أجهزة الصراف الآلي",
      allowed: "متاح",
      notAllowed: "غير متاح",
      dailyWithdrawalLimitForAtm: "الحد اليومي للسحب من الصراف الآلي",
    },
    creditCard: {
      minCreditLimit: "الحد الائتماني الأدنى",
      maxCreditLimit: "الحد الائتماني الأقصى",
      maxAddOnCardAllowed: "أقصى عدد للبطاقات الإضافية",
      cardOfferType: "نوع بطاقة الائتمان",
      balanceTransferAllowed: "تحويل الرصيد متاح",
      addOnCardAllowed: "البطاقات الإضافية متاحة",
      pictureCardAllowed: "البطاقة المصورة متاحة",
    },
    td: {
      minDepositAmount: "الحد الأدنى للوديعة",
      maxDepositAmount: "الحد الأقصى للوديعة",
      prematureRedemptionAllowed: "الاسترداد المبكر متاح",
      maxTerm: "أقصى مدة",
      minTerm: "أدنى مدة",
      partRedemptionAllowed: "الاسترداد الجزئي متاح",
      lienAllowed: "الرهن متاح",
      term: "السنوات: {years}، الأشهر: {months}",
    },
    productGroups: { CASA: "التوفير", TERM_DEPOSITS: "الودائع لأجل", LOANS: "القروض", CREDIT_CARD: "بطاقات الائتمان" },
    none: "لا توجد عروض حاليًا.",
  } satisfies Translation<typeof offers>,

  "search-vehicle": {
    searchVehicle: "ابحث عن سيارة وقدم طلبك",
    searchVehicleHeader: "اعثر على سيارتك وموّلها مع {bank}",
    applyNow: "قدم الآن",
    bestDeal: "ساعدني في الحصول على أفضل صفقة",
    jumpRightIn: "ابدأ مباشرة",
    findCar: "ابحث عن السيارة المناسبة",
    getEstimatedLoanAmount: "احصل على تقدير لمبلغ القرض",
    iknowCarModel: "اخترت السيارة والطراز",
    inknowLoanAmount: "حددت مبلغ القرض والدفعة الأولى",
    loan: "قروض المركبات",
    dealer: "الوكيل",
    city: "المدينة",
  } satisfies Translation<typeof vehicles>,

  "mobile-landing": {
    widgetHeading: "روابط سريعة",
    products: "المنتجات",
    toolsAndCalculators: "الأدوات والحاسبات",
    contactUs: "اتصل بنا",
    ATMAndBranch: "الصرافات والفروع",
    ScanToPay: "امسح وادفع",
    claimMoney: "استلام الأموال",
    quickSnapshot: "نظرة سريعة",
    chatbotText: "مرحبًا، كيف يمكنني مساعدتك؟",
  } satisfies Translation<typeof landing>,

  "tools-and-calculators": {
    toolHeading: "الأدوات والحاسبات",
    secTips: "نصائح الأمان",
    eduVideos: "فيديوهات توعية العملاء",
    virtualKeyboardHelp: "مساعدة لوحة المفاتيح الافتراضية",
    customLoan: "طلب قرض",
    customTermDeposit: "أسعار فائدة الودائع",
  } satisfies Translation<typeof tools>,

  calculators: {
    pageTitle: { calculators: "الحاسبات" },
    calculators: {
      locator: "المواقع",
      locateBranch: "ابحث عن الفرع",
      loanEligibility: "أهلية القرض",
      loanEligibilityText: "ما يمكن أن يقرضك البنك",
      savings: "حاسبة التوفير",
      loan: "حاسبة القرض",
      moreDetails: "مزيد من التفاصيل",
      savingsCalculator: { growMoney: "نمِّ أموالك" },
      loanCalculator: { need: "كم تحتاج" },
      forexCalculator: { title: "حاسبة العملات", text: "قيمة أموالك في الخارج" },
    },
  } satisfies Translation<typeof calculators>,

  "loan-showcase": {
    header: "احصل على قرض فوري بموافقة مبدئية.",
    viewProducts: "عرض المنتجات",
  } satisfies Translation<typeof loans>,

  goals: { header: "حقق حلمك معنا", proceed: "متابعة" } satisfies Translation<typeof goals>,

  "contact-us": {
    contactUs: { labels: { title: "تواصل معنا", locate: "ابحث عن صراف آلي أو فرع", expert: "تحدث إلى خبير" } },
  } satisfies Translation<typeof contact>,

  "company-links": {
    companyHeader: "الشركة",
    Home: "الصفحة الرئيسية",
    helpHeader: "روابط مفيدة",
    helpSign: "التسجيل",
    locateABranch: "ابحث عن فرع",
    contactHeader: "اتصل بنا",
  } satisfies Translation<typeof links>,
});
