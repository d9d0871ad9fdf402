/**
 * All countries, sorted by English name. The columns are the ISO code, the calling code, the pattern of a phone number
 * (each 9 stands for a digit), and the name in English, Russian, Lithuanian and Turkish.
 */
export const countryTable = `
AF|+93|999 999 9999|Afghanistan|Афганистан|Afganistanas|Afganistan
AX|+358|999 9999999|Åland Islands|Аландские о-ва|Alandų Salos|Åland Adaları
AL|+355|999 999 9999|Albania|Албания|Albanija|Arnavutluk
DZ|+213|9999 99 99 99|Algeria|Алжир|Alžyras|Cezayir
AS|+1684|(999) 999-9999|American Samoa|Американское Самоа|Amerikos Samoa|Amerikan Samoası
AD|+376|999 999|Andorra|Андорра|Andora|Andorra
AO|+244|999 999 999|Angola|Ангола|Angola|Angola
AI|+1264|(999) 999-9999|Anguilla|Ангилья|Angilija|Anguilla
AG|+1268|(999) 999-9999|Antigua and Barbuda|Антигуа и Барбуда|Antigva ir Barbuda|Antigua ve Barbuda
AR|+54|999 99-9999-9999|Argentina|Аргентина|Argentina|Arjantin
AM|+374|999 999999|Armenia|Армения|Armėnija|Ermenistan
AW|+297|999 9999|Aruba|Аруба|Aruba|Aruba
AU|+61|9999 999 999|Australia|Австралия|Australija|Avustralya
AT|+43|9999 999999|Austria|Австрия|Austrija|Avusturya
AZ|+994|999 999 99 99|Azerbaijan|Азербайджан|Azerbaidžanas|Azerbaycan
BS|+1242|(999) 999-999|Bahamas|Багамы|Bahamos|Bahamalar
BH|+973|9999 9999|Bahrain|Бахрейн|Bahreinas|Bahreyn
BD|+880|99999-999999|Bangladesh|Бангладеш|Bangladešas|Bangladeş
BB|+1246|(999) 999-9999|Barbados|Барбадос|Barbadosas|Barbados
BY|+375|9 999 999-99-99|Belarus|Беларусь|Baltarusija|Belarus
BE|+32|9999 99 99 99|Belgium|Бельгия|Belgija|Belçika
BZ|+501|999-9999|Belize|Белиз|Belizas|Belize
BJ|+229|99 99 99 99|Benin|Бенин|Beninas|Benin
BM|+1441|(999) 999-9999|Bermuda|Бермудские о-ва|Bermuda|Bermuda
BT|+975|99 99 99 99|Bhutan|Бутан|Butanas|Butan
BO|+591|99999999|Bolivia|Боливия|Bolivija|Bolivya
BA|+387|999 999 999|Bosnia and Herzegovina|Босния и Герцеговина|Bosnija ir Hercegovina|Bosna-Hersek
BW|+267|99 999 999|Botswana|Ботсвана|Botsvana|Botsvana
BV|+47|(99) 99999-9999|Bouvet Island|о-в Буве|Buvė Sala|Bouvet Adası
BR|+55|(99) 99999 9999|Brazil|Бразилия|Brazilija|Brezilya
IO|+246|(999) 999-9999|British Indian Ocean Territory|Британская территория в Индийском океане|Indijos Vandenyno Britų Sritis|Britanya Hint Okyanusu Toprakları
BN|+673|999 9999|Brunei|Бруней|Brunėjus|Brunei
BG|+359|999 999 999|Bulgaria|Болгария|Bulgarija|Bulgaristan
BF|+226|99 99 99 99|Burkina Faso|Буркина-Фасо|Burkina Fasas|Burkina Faso
BI|+257|99 99 99 99|Burundi|Бурунди|Burundis|Burundi
KH|+855|999 999 999|Cambodia|Камбоджа|Kambodža|Kamboçya
CM|+237|9 99 99 99 99|Cameroon|Камерун|Kamerūnas|Kamerun
CA|+1|(999) 999-9999|Canada|Канада|Kanada|Kanada
CV|+238|999 99 99|Cape Verde|Кабо-Верде|Žaliasis Kyšulys|Cabo Verde
KY|+345|999 9999|Cayman Islands|о-ва Кайман|Kaimanų Salos|Cayman Adaları
CF|+236|99 99 99 99|Central African Republic|Центрально-Африканская Республика|Centrinės Afrikos Respublika|Orta Afrika Cumhuriyeti
TD|+235|99 99 99 99|Chad|Чад|Čadas|Çad
CL|+56|(9) 9999 9999|Chile|Чили|Čilė|Şili
CN|+86|999 9999 9999|China|Китай|Kinija|Çin
CX|+61|9999 999 999|Christmas Island|о-в Рождества|Kalėdų Sala|Christmas Adası
CC|+61|9999 999 999|Cocos (Keeling) Islands|Кокосовые о-ва|Kokosų (Kilingo) Salos|Cocos (Keeling) Adaları
CO|+57|999 9999999|Colombia|Колумбия|Kolumbija|Kolombiya
KM|+269|999 99 99|Comoros|Коморы|Komorai|Komorlar
CG|+242|9999 999 999|Congo|Конго - Браззавиль|Kongas-Brazavilis|Kongo - Brazavil
CD|+243|99 999 9999|Congo, Democratic Republic|Конго - Киншаса|Kongas-Kinšasa|Kongo - Kinşasa
CK|+682|99 999|Cook Islands|о-ва Кука|Kuko Salos|Cook Adaları
CR|+506|9999 9999|Costa Rica|Коста-Рика|Kosta Rika|Kosta Rika
CI|+225|99 99 99 99|Côte d'Ivoire|Кот-д'Ивуар|Dramblio Kaulo Krantas|Côte d'Ivoire
HR|+385|999 999 9999|Croatia|Хорватия|Kroatija|Hırvatistan
CU|+53|99 9999999|Cuba|Куба|Kuba|Küba
CY|+357|99 999999|Cyprus|Кипр|Kipras|Kıbrıs
CZ|+420|999 999 999|Czech Republic|Чехия|Čekija|Çekya
DK|+45|99 99 99 99|Denmark|Дания|Danija|Danimarka
DJ|+253|99 99 99 99|Djibouti|Джибути|Džibutis|Cibuti
DM|+1767|(999) 999-9999|Dominica|Доминика|Dominika|Dominika
EC|+593|999 999 9999|Ecuador|Эквадор|Ekvadoras|Ekvador
EG|+20|9999 999 9999|Egypt|Египет|Egiptas|Mısır
SV|+503|9999 9999|El Salvador|Сальвадор|Salvadoras|El Salvador
GQ|+240|999 999 999|Equatorial Guinea|Экваториальная Гвинея|Pusiaujo Gvinėja|Ekvator Ginesi
ER|+291|99 999 999|Eritrea|Эритрея|Eritrėja|Eritre
EE|+372|9999 9999|Estonia|Эстония|Estija|Estonya
ET|+251|999 999 9999|Ethiopia|Эфиопия|Etiopija|Etiyopya
FK|+500|99999|Falkland Islands|Фолклендские о-ва|Folklando salos|Falkland Adaları
FO|+298|999999|Faroe Islands|Фарерские о-ва|Farerų Salos|Faroe Adaları
FJ|+679|999 9999|Fiji|Фиджи|Fidžis|Fiji
FI|+358|999 9999999|Finland|Финляндия|Suomija|Finlandiya
FR|+33|99 99 99 99 99|France|Франция|Prancūzija|Fransa
GF|+594|9999 99 99 99|French Guiana|Французская Гвиана|Prancūzijos Gviana|Fransız Guyanası
PF|+689|99 99 99 99|French Polynesia|Французская Полинезия|Prancūzijos Polinezija|Fransız Polinezyası
GA|+241|99 99 99 99|Gabon|Габон|Gabonas|Gabon
GM|+220|999 9999|Gambia|Гамбия|Gambija|Gambiya
GE|+995|999 99 99 99|Georgia|Грузия|Gruzija|Gürcistan
DE|+49|99999 9999999|Germany|Германия|Vokietija|Almanya
GH|+233|999 999 9999|Ghana|Гана|Gana|Gana
GI|+350|99999999|Gibraltar|Гибралтар|Gibraltaras|Cebelitarık
GR|+30|999 999 9999|Greece|Греция|Graikija|Yunanistan
GL|+299|99 99 99|Greenland|Гренландия|Grenlandija|Grönland
GD|+1473|(999) 999-9999|Grenada|Гренада|Grenada|Grenada
GP|+590|9999 99 99 99|Guadeloupe|Гваделупа|Gvadelupa|Guadeloupe
GU|+1671|(999) 999-9999|Guam|Гуам|Guamas|Guam
GT|+502|9999 9999|Guatemala|Гватемала|Gvatemala|Guatemala
GG|+44|99999 999999|Guernsey|Гернси|Gernsis|Guernsey
GN|+224|999 99 99 99|Guinea|Гвинея|Gvinėja|Gine
GW|+245|999 999 999|Guinea-Bissau|Гвинея-Бисау|Bisau Gvinėja|Gine-Bissau
GY|+592|999 9999|Guyana|Гайана|Gajana|Guyana
HT|+509|99 99 9999|Haiti|Гаити|Haitis|Haiti
HN|+504|9999-9999|Honduras|Гондурас|Hondūras|Honduras
HK|+852|9999 9999|Hong Kong|Гонконг|Honkongas|Hong Kong
HU|+36|(99) 999 9999|Hungary|Венгрия|Vengrija|Macaristan
IS|+354|999 9999|Iceland|Исландия|Islandija|İzlanda
IN|+91|99999 99999|India|Индия|Indija|Hindistan
ID|+62|9999-999-999|Indonesia|Индонезия|Indonezija|Endonezya
IR|+98|9999 999 9999|Iran|Иран|Iranas|İran
IQ|+964|9999 999 9999|Iraq|Ирак|Irakas|Irak
IE|+353|999 999 9999|Ireland|Ирландия|Airija|İrlanda
IM|+44|99999 999999|Isle of Man|о-в Мэн|Meno Sala|Man Adası
IL|+972|999-999-9999|Israel|Израиль|Izraelis|İsrail
IT|+39|999 999 9999|Italy|Италия|Italija|İtalya
JM|+1876|(999) 999-9999|Jamaica|Ямайка|Jamaika|Jamaika
JP|+81|999-9999-9999|Japan|Япония|Japonija|Japonya
JE|+44|99999 999999|Jersey|Джерси|Džersis|Jersey
JO|+962|99 9999 9999|Jordan|Иордания|Jordanija|Ürdün
KZ|+7|9 (999) 999 9999|Kazakhstan|Казахстан|Kazachstanas|Kazakistan
KE|+254|9999 999999|Kenya|Кения|Kenija|Kenya
KI|+686|99999999|Kiribati|Кирибати|Kiribatis|Kiribati
KP|+850|(9) 99999|Korea, North|КНДР|Šiaurės Korėja|Kuzey Kore
KR|+82|999-9999-9999|Korea, South|Республика Корея|Pietų Korėja|Güney Kore
XK|+383|999 999 999|Kosovo|Косово|Kosovas|Kosova
KW|+965|999 99999|Kuwait|Кувейт|Kuveitas|Kuveyt
KG|+996|9999 999 999|Kyrgyzstan|Киргизия|Kirgizija|Kırgızistan
LA|+856|999 99 999 999|Laos|Лаос|Laosas|Laos
LV|+371|99 999 999|Latvia|Латвия|Latvija|Letonya
LB|+961|99 999 999|Lebanon|Ливан|Libanas|Lübnan
LS|+266|9999 9999|Lesotho|Лесото|Lesotas|Lesotho
LR|+231|999 999 9999|Liberia|Либерия|Liberija|Liberya
LY|+218|999-9999999|Libya|Ливия|Libija|Libya
LI|+423|999 999 999|Liechtenstein|Лихтенштейн|Lichtenšteinas|Liechtenstein
LT|+370|(9-999) 9999|Lithuania|Литва|Lietuva|Litvanya
LU|+352|999 999 999|Luxembourg|Люксембург|Liuksemburgas|Lüksemburg
MO|+853|9999 9999|Macao|Макао|Makao|Makao
MK|+389|999 999 999|Macedonia, North|Северная Македония|Šiaurės Makedonija|Kuzey Makedonya
MG|+261|999 99 999 99|Madagascar|Мадагаскар|Madagaskaras|Madagaskar
MW|+265|9999 99 99 99|Malawi|Малави|Malavis|Malavi
MY|+60|999-999 9999|Malaysia|Малайзия|Malaizija|Malezya
MV|+960|999-9999|Maldives|Мальдивы|Maldyvai|Maldivler
ML|+223|99 99 99 99|Mali|Мали|Malis|Mali
MT|+356|9999 9999|Malta|Мальта|Malta|Malta
MH|+692|999-9999|Marshall Islands|Маршалловы о-ва|Maršalo Salos|Marshall Adaları
MQ|+596|9999 99 99 99|Martinique|Мартиника|Martinika|Martinik
MR|+222|99 99 99 99|Mauritania|Мавритания|Mauritanija|Moritanya
MU|+230|9999 9999|Mauritius|Маврикий|Mauricijus|Mauritius
YT|+262|9999 99 99 99|Mayotte|Майотта|Majotas|Mayotte
MX|+52|999 999 999 9999|Mexico|Мексика|Meksika|Meksika
FM|+691|999 9999|Micronesia|Федеративные Штаты Микронезии|Mikronezija|Mikronezya
MD|+373|9999 99 999|Moldova|Молдова|Moldova|Moldova
MC|+377|99 99 99 99 99|Monaco|Монако|Monakas|Monako
MN|+976|9999 9999|Mongolia|Монголия|Mongolija|Moğolistan
ME|+382|999 999 999|Montenegro|Черногория|Juodkalnija|Karadağ
MS|+1664|(999) 999-9999|Montserrat|Монтсеррат|Montseratas|Montserrat
MA|+212|9999-999999|Morocco|Марокко|Marokas|Fas
MZ|+258|99 999 9999|Mozambique|Мозамбик|Mozambikas|Mozambik
MM|+95|99 999 9999|Myanmar|Мьянма|Mianmaras|Myanmar
NA|+264|999 999 99999|Namibia|Намибия|Namibija|Namibya
NR|+674|999 9999|Nauru|Науру|Nauru|Nauru
NP|+977|999-9999999|Nepal|Непал|Nepalas|Nepal
NL|+31|99|Netherlands|Нидерланды|Nyderlandai|Hollanda
NC|+687|99.99.99|New Caledonia|Новая Каледония|Naujoji Kaledonija|Yeni Kaledonya
NZ|+64|999 999 9999|New Zealand|Новая Зеландия|Naujoji Zelandija|Yeni Zelanda
NI|+505|9999 9999|Nicaragua|Никарагуа|Nikaragva|Nikaragua
NE|+227|99 99 99 99|Niger|Нигер|Nigeris|Nijer
NG|+234|9999 999 9999|Nigeria|Нигерия|Nigerija|Nijerya
NU|+683|999 9999|Niue|Ниуэ|Niujė|Niue
NF|+672|9 99999|Norfolk Island|о-в Норфолк|Norfolko sala|Norfolk Adası
MP|+1670|(999) 999-9999|Northern Mariana Islands|Северные Марианские о-ва|Marianos Šiaurinės Salos|Kuzey Mariana Adaları
NO|+47|999 99 999|Norway|Норвегия|Norvegija|Norveç
OM|+968|9999 9999|Oman|Оман|Omanas|Umman
PK|+92|9999 9999999|Pakistan|Пакистан|Pakistanas|Pakistan
PW|+680|999 9999|Palau|Палау|Palau|Palau
PS|+970|9999 999 999|Palestine|Палестинские территории|Palestinos teritorija|Filistin Bölgeleri
PA|+507|9999-9999|Panama|Панама|Panama|Panama
PG|+675|9999 9999|Papua New Guinea|Папуа — Новая Гвинея|Papua Naujoji Gvinėja|Papua Yeni Gine
PY|+595|9999 999999|Paraguay|Парагвай|Paragvajus|Paraguay
PE|+51|999 999 999|Peru|Перу|Peru|Peru
PH|+63|9999 999 9999|Philippines|Филиппины|Filipinai|Filipinler
PL|+48|999 999 999|Poland|Польша|Lenkija|Polonya
PT|+351|999 999 999|Portugal|Португалия|Portugalija|Portekiz
PR|+1939|(999) 999-9999|Puerto Rico|Пуэрто-Рико|Puerto Rikas|Porto Riko
QA|+974|9999 9999|Qatar|Катар|Kataras|Katar
RO|+40|9999 999 999|Romania|Румыния|Rumunija|Romanya
RU|+7|9 (999) 999-99-99|Russia|Россия|Rusija|Rusya
RW|+250|9999 999 999|Rwanda|Руанда|Ruanda|Ruanda
BL|+590|9999 99 99 99|Saint Barthélemy|Сен-Бартелеми|Sen Bartelemi|Saint Barthelemy
SH|+290|99999|Saint Helena|о-в Св. Елены|Šv. Elenos Sala|Saint Helena
KN|+1869|(999) 999-9999|Saint Kitts and Nevis|Сент-Китс и Невис|Sent Kitsas ir Nevis|Saint Kitts ve Nevis
LC|+1758|(999) 999-9999|Saint Lucia|Сент-Люсия|Sent Lusija|Saint Lucia
MF|+590|9999 99 99 99|Saint Martin|Сен-Мартен|Sen Martenas|Saint Martin
PM|+508|999 99 99|Saint Pierre and Miquelon|Сен-Пьер и Микелон|Sen Pjeras ir Mikelonas|Saint Pierre ve Miquelon
VC|+1784|(999) 999-9999|Saint Vincent and the Grenadines|Сент-Винсент и Гренадины|Šventasis Vincentas ir Grenadinai|Saint Vincent ve Grenadinler
WS|+685|99 99999|Samoa|Самоа|Samoa|Samoa
SM|+378|99 99 99 99|San Marino|Сан-Марино|San Marinas|San Marino
ST|+239|999 9999|São Tomé and Príncipe|Сан-Томе и Принсипи|San Tomė ir Prinsipė|Sao Tome ve Principe
SA|+966|999 999 9999|Saudi Arabia|Саудовская Аравия|Saudo Arabija|Suudi Arabistan
SN|+221|99 999 99 99|Senegal|Сенегал|Senegalas|Senegal
RS|+381|999 9999999|Serbia|Сербия|Serbija|Sırbistan
SC|+248|9 999 999|Seychelles|Сейшельские о-ва|Seišeliai|Seyşeller
SL|+232|(999) 999999|Sierra Leone|Сьерра-Леоне|Siera Leonė|Sierra Leone
SG|+65|9999 9999|Singapore|Сингапур|Singapūras|Singapur
SK|+421|9999 999 999|Slovakia|Словакия|Slovakija|Slovakya
SI|+386|999 999 999|Slovenia|Словения|Slovėnija|Slovenya
SB|+677|99 99999|Solomon Islands|Соломоновы о-ва|Saliamono Salos|Solomon Adaları
SO|+252|9 9999999|Somalia|Сомали|Somalis|Somali
ZA|+27|999 999 9999|South Africa|Южно-Африканская Республика|Pietų Afrika|Güney Afrika
SS|+211|9999 999 999|South Sudan|Южный Судан|Pietų Sudanas|Güney Sudan
ES|+34|999 99 99 99|Spain|Испания|Ispanija|İspanya
LK|+94|999 999 9999|Sri Lanka|Шри-Ланка|Šri Lanka|Sri Lanka
SD|+249|999 999 9999|Sudan|Судан|Sudanas|Sudan
SR|+597|999-9999|Suriname|Суринам|Surinamas|Surinam
SJ|+47|999 99 999|Svalbard and Jan Mayen|Шпицберген и Ян-Майен|Svalbardas ir Janas Majenas|Svalbard ve Jan Mayen
SZ|+268|9999 9999|Swaziland|Эсватини|Svazilandas|Esvatini
SE|+46|999-999 99 99|Sweden|Швеция|Švedija|İsveç
CH|+41|999 999 99 99|Switzerland|Швейцария|Šveicarija|İsviçre
SY|+963|9999 999 999|Syria|Сирия|Sirija|Suriye
TW|+886|9999 999 999|Taiwan|Тайвань|Taivanas|Tayvan
TJ|+992|999 99 9999|Tajikistan|Таджикистан|Tadžikija|Tacikistan
TZ|+255|9999 999 999|Tanzania|Танзания|Tanzanija|Tanzanya
TH|+66|999 999 9999|Thailand|Таиланд|Tailandas|Tayland
TL|+670|9999 9999|Timor-Leste|Восточный Тимор|Rytų Timoras|Timor-Leste
TG|+228|99 99 99 99|Togo|Того|Togas|Togo
TK|+690|9999|Tokelau|Токелау|Tokelau|Tokelau
TO|+676|999 9999|Tonga|Тонга|Tonga|Tonga
TT|+1868|(999) 999-9999|Trinidad and Tobago|Тринидад и Тобаго|Trinidadas ir Tobagas|Trinidad ve Tobago
TN|+216|99 999 999|Tunisia|Тунис|Tunisas|Tunus
TR|+90|(999) 999 9999|Turkey|Турция|Turkija|Türkiye
TM|+993|9 99 999999|Turkmenistan|Туркменистан|Turkmėnistanas|Türkmenistan
TC|+1649|(999) 999-9999|Turks and Caicos Islands|Тёркс и Кайкос|Terkso ir Kaikoso Salos|Turks ve Caicos Adaları
TV|+688|999999|Tuvalu|Тувалу|Tuvalu|Tuvalu
UG|+256|9999 999999|Uganda|Уганда|Uganda|Uganda
UA|+380|999 999 9999|Ukraine|Украина|Ukraina|Ukrayna
AE|+971|999 999 9999|United Arab Emirates|ОАЭ|Jungtiniai Arabų Emyratai|Birleşik Arap Emirlikleri
GB|+44|99999 999999|United Kingdom|Великобритания|Jungtinė Karalystė|Birleşik Krallık
US|+1|(999) 999-9999|United States|Соединенные Штаты|Jungtinės Valstijos|Amerika Birleşik Devletleri
UY|+598|999 999 999|Uruguay|Уругвай|Urugvajus|Uruguay
UZ|+998|9 99 999 99 99|Uzbekistan|Узбекистан|Uzbekistanas|Özbekistan
VU|+678|999 9999|Vanuatu|Вануату|Vanuatu|Vanuatu
VE|+58|9999-9999999|Venezuela|Венесуэла|Venesuela|Venezuela
VN|+84|999 999 99 99|Vietnam|Вьетнам|Vietnamas|Vietnam
WF|+681|99 99 99|Wallis and Futuna|Уоллис и Футуна|Volisas ir Futūna|Wallis ve Futuna
YE|+967|999 999 999|Yemen|Йемен|Jemenas|Yemen
ZM|+260|999 9999999|Zambia|Замбия|Zambija|Zambiya
ZW|+263|999 999 9999|Zimbabwe|Зимбабве|Zimbabvė|Zimbabve
`;
