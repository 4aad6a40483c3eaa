namespace Darodo.Career;

public sealed partial class CountryData
{
    // Code, name, continent, degrees east, degrees north, languages.
    const string Table = """
        AD|Andorra|EU|1.6|42.5|ca
        AE|United Arab Emirates|AS|54|24|ar-AE,en
        AF|Afghanistan|AS|66|33|fa-AF,ps
        AG|Antigua and Barbuda|NA|-61.8|17.1|en-AG
        AI|Anguilla|NA|-63.1|18.2|en-AI
        AL|Albania|EU|20|41|sq
        AM|Armenia|AS|45|40|hy
        AN|Netherlands Antilles|NA|-68.75|12.25|nl-AN,en,es
        AO|Angola|AF|18.5|-12.5|pt-AO
        AQ|Antarctica|AN|0|-90|
        AR|Argentina|SA|-64|-34|es-AR
        AS|American Samoa|OC|-170.7|-14.3|en-AS,sm
        AT|Austria|EU|13.3|47.3|de-AT
        AU|Australia|OC|135|-25|en-AU
        AW|Aruba|NA|-70|12.5|nl-AW,pap
        AX|Åland|EU|20|60.2|sv-AX
        AZ|Azerbaijan|AS|47.5|40.5|az
        BA|Bosnia and Herzegovina|EU|18|44|bs,hr-BA,sr-BA
        BB|Barbados|NA|-59.5|13.2|en-BB
        BD|Bangladesh|AS|90|24|bn-BD
        BE|Belgium|EU|4.5|50.8|nl-BE,fr-BE,de-BE
        BF|Burkina Faso|AF|-2|13|fr-BF
        BG|Bulgaria|EU|25|43|bg
        BH|Bahrain|AS|50.5|26|ar-BH
        BI|Burundi|AF|30|-3.5|rn,fr-BI
        BJ|Benin|AF|2.3|9.5|fr-BJ
        BM|Bermuda|NA|-64.8|32.3|en-BM
        BN|Brunei|AS|114.7|4.5|ms-BN
        BO|Bolivia|SA|-65|-17|es-BO,qu,ay
        BQ|Bonaire, Sint Eustatius and Saba|NA|-68.3|12.2|nl,pap
        BR|Brazil|SA|-55|-10|pt-BR
        BS|Bahamas|NA|-76|24|en-BS
        BT|Bhutan|AS|90.5|27.5|dz
        BV|Bouvet Island|AN|3.4|-54.4|
        BW|Botswana|AF|24|-22|en-BW,tn-BW
        BY|Belarus|EU|28|53|be,ru
        BZ|Belize|NA|-88.8|17.3|en-BZ,es
        CA|Canada|NA|-96|60|en-CA,fr-CA
        CC|Cocos Islands|AS|96.8|-12.2|ms-CC,en
        CD|Congo|AF|25|0|fr-CD,ln,kg
        CF|Central African Republic|AF|21|7|fr-CF,sg
        CG|Republic of the Congo|AF|15|-1|fr-CG,kg,ln-CG
        CH|Switzerland|EU|8|47|de-CH,fr-CH,it-CH,rm
        CI|Ivory Coast|AF|-5|8|fr-CI
        CK|Cook Islands|OC|-159.8|-21.2|en-CK
        CL|Chile|SA|-71|-30|es-CL
        CM|Cameroon|AF|12|6|fr-CM,en-CM
        CN|China|AS|105|35|zh-CN
        CO|Colombia|SA|-72|4|es-CO
        CR|Costa Rica|NA|-84|10|es-CR
        CU|Cuba|NA|-79.5|22|es-CU
        CV|Cape Verde|AF|-24|16|pt-CV
        CW|Curaçao|NA|-69|12.2|nl,pap
        CX|Christmas Island|AS|105.7|-10.5|en
        CY|Cyprus|EU|33|35|el-CY,tr-CY
        CZ|Czechia|EU|15|49.8|cs
        DE|Germany|EU|10.5|51.5|de
        DJ|Djibouti|AF|42.5|11.5|fr-DJ,ar
        DK|Denmark|EU|10|56|da-DK
        DM|Dominica|NA|-61.3|15.5|en-DM
        DO|Dominican Republic|NA|-70.7|19|es-DO
        DZ|Algeria|AF|3|28|ar-DZ
        EC|Ecuador|SA|-77.5|-2|es-EC
        EE|Estonia|EU|26|59|et
        EG|Egypt|AF|30|27|ar-EG
        EH|Western Sahara|AF|-13.5|25|ar
        ER|Eritrea|AF|39|15|aa-ER,ar,tig,kun,ti-ER
        ES|Spain|EU|-4|40|es-ES,ca,gl,eu
        ET|Ethiopia|AF|38|8|am,om-ET
        FI|Finland|EU|26|64|fi-FI,sv-FI
        FJ|Fiji|OC|178|-18|en-FJ,fj
        FK|Falkland Islands|SA|-59|-51.8|en-FK
        FM|Micronesia|OC|152|5|en-FM
        FO|Faroe Islands|EU|-7|62|fo,da-FO
        FR|France|EU|2|46|fr-FR
        GA|Gabon|AF|11.8|-1|fr-GA
        GB|United Kingdom|EU|-2|54|en-GB,cy-GB,gd
        GD|Grenada|NA|-61.7|12.1|en-GD
        GE|Georgia|AS|43.5|42|ka
        GF|French Guiana|SA|-53|4|fr-GF
        GG|Guernsey|EU|-2.6|49.5|en
        GH|Ghana|AF|-2|8|en-GH,ak
        GI|Gibraltar|EU|-5.4|36.1|en-GI,es
        GL|Greenland|NA|-40|72|kl,da-GL
        GM|Gambia|AF|-15.5|13.5|en-GM
        GN|Guinea|AF|-10|11|fr-GN
        GP|Guadeloupe|NA|-61.6|16.3|fr-GP
        GQ|Equatorial Guinea|AF|10|2|es-GQ,fr
        GR|Greece|EU|22|39|el-GR
        GS|South Georgia and the South Sandwich Islands|AN|-37|-54.5|en
        GT|Guatemala|NA|-90.3|15.5|es-GT
        GU|Guam|OC|144.8|13.4|en-GU,ch-GU
        GW|Guinea-Bissau|AF|-15|12|pt-GW
        GY|Guyana|SA|-59|5|en-GY
        HK|Hong Kong|AS|114.2|22.3|zh-HK,en
        HM|Heard Island and McDonald Islands|AN|73.5|-53.1|
        HN|Honduras|NA|-86.5|15|es-HN
        HR|Croatia|EU|15.5|45.2|hr-HR
        HT|Haiti|NA|-72.4|19|ht,fr-HT
        HU|Hungary|EU|20|47|hu-HU
        ID|Indonesia|AS|120|-5|id
        IE|Ireland|EU|-8|53|en-IE,ga-IE
        IL|Israel|AS|34.75|31.5|he,ar-IL,en-IL,
        IM|Isle of Man|EU|-4.5|54.2|en,gv
        IN|India|AS|77|20|hi,en-IN
        IO|British Indian Ocean Territory|AS|72|-6|en-IO
        IQ|Iraq|AS|44|33|ar-IQ,ku
        IR|Iran|AS|53|32|fa-IR
        IS|Iceland|EU|-18|65|is
        IT|Italy|EU|12.8|42.8|it-IT
        JE|Jersey|EU|-2.1|49.2|en
        JM|Jamaica|NA|-77.5|18.3|en-JM
        JO|Jordan|AS|36|31|ar-JO
        JP|Japan|AS|138|36|ja
        KE|Kenya|AF|38|1|sw-KE,en-KE
        KG|Kyrgyzstan|AS|75|41|ky,ru
        KH|Cambodia|AS|105|13|km
        KI|Kiribati|OC|173|1.4|en-KI,gil
        KM|Comoros|AF|44.3|-12.2|ar,fr-KM
        KN|Saint Kitts and Nevis|NA|-62.8|17.3|en-KN
        KP|North Korea|AS|127|40|ko-KP
        KR|South Korea|AS|127.5|37|ko-KR
        KW|Kuwait|AS|47.8|29.5|ar-KW
        KY|Cayman Islands|NA|-80.7|19.5|en-KY
        KZ|Kazakhstan|AS|68|48|kk,ru
        LA|Laos|AS|105|18|lo
        LB|Lebanon|AS|35.8|33.8|ar-LB,fr-LB
        LC|Saint Lucia|NA|-61|13.9|en-LC
        LI|Liechtenstein|EU|9.5|47.2|de-LI
        LK|Sri Lanka|AS|81|7|si,ta
        LR|Liberia|AF|-9.5|6.5|en-LR
        LS|Lesotho|AF|28.3|-29.5|st,en-LS
        LT|Lithuania|EU|24|56|lt
        LU|Luxembourg|EU|6.2|49.8|lb,de-LU,fr-LU
        LV|Latvia|EU|25|57|lv
        LY|Libya|AF|17|25|ar-LY
        MA|Morocco|AF|-5|32|ar-MA,fr
        MC|Monaco|EU|7.4|43.7|fr-MC
        MD|Moldova|EU|29|47|ro,ru
        ME|Montenegro|EU|19.3|42.5|sr
        MF|Saint Martin|NA|-63.1|18.1|fr
        MG|Madagascar|AF|47|-20|mg,fr-MG
        MH|Marshall Islands|OC|168|9|mh,en-MH
        MK|North Macedonia|EU|22|41.8|mk,sq
        ML|Mali|AF|-4|17|bm,fr-ML
        MM|Myanmar [Burma]|AS|98|22|my
        MN|Mongolia|AS|105|46|mn
        MO|Macao|AS|113.5|22.2|zh-MO,pt
        MP|Northern Mariana Islands|OC|145.8|15.2|en-MP,ch-MP
        MQ|Martinique|NA|-61|14.7|fr-MQ
        MR|Mauritania|AF|-12|20|ar-MR
        MS|Montserrat|NA|-62.2|16.8|en-MS
        MT|Malta|EU|14.4|35.9|mt,en-MT
        MU|Mauritius|AF|57.6|-20.3|en-MU,fr
        MV|Maldives|AS|73|3.2|dv
        MW|Malawi|AF|34|-13.5|ny,en
        MX|Mexico|NA|-102|23|es-MX
        MY|Malaysia|AS|112.5|2.5|ms-MY,en
        MZ|Mozambique|AF|35|-18.3|pt-MZ
        NA|Namibia|AF|17|-22|en-NA,af
        NC|New Caledonia|OC|165.5|-21.5|fr-NC
        NE|Niger|AF|8|16|fr-NE,ha
        NF|Norfolk Island|OC|168|-29|en-NF
        NG|Nigeria|AF|8|10|en-NG,ha,yo,ig
        NI|Nicaragua|NA|-85|13|es-NI
        NL|Netherlands|EU|5.8|52.5|nl-NL
        NO|Norway|EU|10|62|nb,nn
        NP|Nepal|AS|84|28|ne
        NR|Nauru|OC|166.9|-0.5|na,en-NR
        NU|Niue|OC|-169.9|-19|niu,en-NU
        NZ|New Zealand|OC|174|-42|en-NZ,mi
        OM|Oman|AS|57|21|ar-OM
        PA|Panama|NA|-80|9|es-PA
        PE|Peru|SA|-76|-10|es-PE,qu
        PF|French Polynesia|OC|-140|-15|fr-PF,ty
        PG|Papua New Guinea|OC|147|-6|en-PG,tpi
        PH|Philippines|AS|122|13|fil,en-PH
        PK|Pakistan|AS|70|30|ur-PK,en-PK
        PL|Poland|EU|20|52|pl
        PM|Saint Pierre and Miquelon|NA|-56.3|46.8|fr-PM
        PN|Pitcairn Islands|OC|-130.1|-25.1|en-PN
        PR|Puerto Rico|NA|-66.5|18.2|es-PR,en-PR
        PS|Palestine|AS|35.3|32|ar-PS
        PT|Portugal|EU|-8|39.5|pt-PT
        PW|Palau|OC|134.5|7.5|pau,en-PW
        PY|Paraguay|SA|-58|-23|es-PY,gn
        QA|Qatar|AS|51.3|25.5|ar-QA
        RE|Réunion|AF|55.6|-21.1|fr-RE
        RO|Romania|EU|25|46|ro
        RS|Serbia|EU|21|44|sr
        RU|Russia|EU|100|60|ru
        RW|Rwanda|AF|30|-2|rw,en-RW,fr-RW
        SA|Saudi Arabia|AS|45|25|ar-SA
        SB|Solomon Islands|OC|159|-8|en-SB
        SC|Seychelles|AF|55.7|-4.6|en-SC,fr-SC
        SD|Sudan|AF|30|15|ar-SD,en
        SE|Sweden|EU|15|62|sv-SE
        SG|Singapore|AS|103.8|1.4|en-SG,ms-SG,zh-SG,ta-SG
        SH|Saint Helena|AF|-5.7|-16|en-SH
        SI|Slovenia|EU|15|46|sl
        SJ|Svalbard and Jan Mayen|EU|20|78|no
        SK|Slovakia|EU|19.5|48.7|sk
        SL|Sierra Leone|AF|-11.5|8.5|en-SL
        SM|San Marino|EU|12.5|43.9|it-SM
        SN|Senegal|AF|-14|14|fr-SN,wo
        SO|Somalia|AF|48|6|so-SO,ar-SO
        SR|Suriname|SA|-56|4|nl-SR
        SS|South Sudan|AF|30|7|en
        ST|São Tomé and Príncipe|AF|7|1|pt-ST
        SV|El Salvador|NA|-88.9|13.8|es-SV
        SX|Sint Maarten|NA|-63.1|18|nl,en
        SY|Syria|AS|38|35|ar-SY
        SZ|Eswatini|AF|31.5|-26.5|ss-SZ,en-SZ
        TC|Turks and Caicos Islands|NA|-71.6|21.7|en-TC
        TD|Chad|AF|19|15|fr-TD,ar-TD
        TF|French Southern Territories|AN|69.2|-49.3|fr
        TG|Togo|AF|1.2|8|fr-TG
        TH|Thailand|AS|100|15|th
        TJ|Tajikistan|AS|71|39|tg,ru
        TK|Tokelau|OC|-171.8|-9|tkl,en-TK
        TL|East Timor|OC|125.8|-8.8|tet,pt-TL
        TM|Turkmenistan|AS|60|40|tk
        TN|Tunisia|AF|9|34|ar-TN,fr
        TO|Tonga|OC|-175|-20|to,en-TO
        TR|Turkey|AS|35|39|tr-TR
        TT|Trinidad and Tobago|NA|-61|11|en-TT
        TV|Tuvalu|OC|178|-8|tvl,en
        TW|Taiwan|AS|121|24|zh-TW
        TZ|Tanzania|AF|35|-6|sw-TZ,en
        UA|Ukraine|EU|32|49|uk
        UG|Uganda|AF|33|2|en-UG,sw
        UM|U.S. Minor Outlying Islands|OC|166.6|19.3|en-UM
        US|United States|NA|-97|38|en-US,es-US,haw,fr
        UY|Uruguay|SA|-56|-33|es-UY
        UZ|Uzbekistan|AS|64|41|uz
        VA|Vatican City|EU|12.5|41.9|it,la
        VC|Saint Vincent and the Grenadines|NA|-61.2|13.1|en-VC
        VE|Venezuela|SA|-66|8|es-VE
        VG|British Virgin Islands|NA|-64.5|18.5|en-VG
        VI|U.S. Virgin Islands|NA|-64.9|18.3|en-VI
        VN|Vietnam|AS|107.8|16.2|vi
        VU|Vanuatu|OC|167|-16|bi,en-VU,fr-VU
        WF|Wallis and Futuna|OC|-176.2|-13.3|fr-WF,wls
        WS|Samoa|OC|-172.3|-13.6|sm,en-WS
        XK|Kosovo|EU|0|0|sq,sr
        YE|Yemen|AS|47.5|15.5|ar-YE
        YT|Mayotte|AF|45.2|-12.8|fr-YT
        ZA|South Africa|AF|24|-29|zu,xh,af,en-ZA
        ZM|Zambia|AF|30|-15|en-ZM,bem
        ZW|Zimbabwe|AF|30|-20|en-ZW,sn,nr,nd
        XX|Unknown||0|0|en
        """;
}
