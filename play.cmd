@echo off
rem Builds the game and opens its window. play --help names the options.
where dotnet >nul 2>nul || (echo The .NET 10 SDK is missing: https://dot.net& exit /b 1)
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set DOTNET_NOLOGO=1
set publish=dotnet publish "%~dp0src\Desktop" -c Release -o "%~dp0src\Desktop\bin\ready" -v q -clp:ErrorsOnly
rem Compiled to machine code, where that compiler can be had.
%publish% -p:PublishReadyToRun=true >nul 2>nul || %publish% || exit /b 1
dotnet "%~dp0src\Desktop\bin\ready\Dravik.dll" %*
